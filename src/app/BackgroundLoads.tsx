import { useBackgroundApi } from './use-background-api';

/** A component of its own, so that state changes during the loads don't re-render the tabs. */
export function BackgroundLoads() {
  useBackgroundApi();
  return null;
}

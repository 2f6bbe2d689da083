import { useBackgroundApi } from './use-background-api';

/** Keeps what changes during the loads from drawing the tabs again. */
export function BackgroundLoads() {
  useBackgroundApi();
  return null;
}

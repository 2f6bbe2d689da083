import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useAppStore } from '#/state/hooks';

/**
 * The dependencies of the session functions. These run for a long time, so they read the Redux
 * state when needed: the values of a render would be outdated.
 */
export type SessionApi = ReturnType<typeof useSessionApi>;

export function useSessionApi() {
  const { getState } = useAppStore();
  return { ...useReduxApi(), getState };
}

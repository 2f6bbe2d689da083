import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useAppStore } from '#/state/hooks';

/**
 * What the functions of the session work with. They wait a lot, and by then a screen's own values
 * would be those of its last drawing: they read the state when they need it.
 */
export type SessionApi = ReturnType<typeof useSessionApi>;

export function useSessionApi() {
  const { getState } = useAppStore();
  return { ...useReduxApi(), getState };
}

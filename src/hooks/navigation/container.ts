import {
  createNavigationContainerRef,
  type NavigationState,
  type ParamListBase,
  type PartialState,
} from '@react-navigation/native';
import type { ReplayPage } from '#/platform/session-replay';
import { sessionViews } from './types';

/** The app's one navigation container. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

/** The page that a recorded session shows now. */
export const pageRef: { current?: ReplayPage } = {};

/** The name of the innermost screen that is shown. */
export function getCurrentRoute(): string | undefined {
  return navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined;
}

/** How many screens and tabs can be gone back, one after the other. */
export function countStepsBack(
  state: NavigationState | PartialState<NavigationState> | undefined = navigationRef.getRootState(),
): number {
  if (!state) return 0;
  const { routes, index = routes.length - 1, history } = state;
  const inner = routes[index]?.state;
  return (history ? history.length - 1 : index) + (inner ? countStepsBack(inner) : 0);
}

/** Whether the user has come as far as the tabs: past the sign-in and all that follows it. */
export function isInside(): boolean {
  const routes = navigationRef.isReady() ? navigationRef.getRootState()?.routes : undefined;
  return routes?.some(({ name }) => name === sessionViews.MainTab) ?? false;
}

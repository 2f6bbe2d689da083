import { createNavigationContainerRef, type ParamListBase } from '@react-navigation/native';
import type { ReplayPage } from '#/platform/session-replay';

/** The app's one navigation container. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

/** The page that a recorded session shows now. */
export const pageRef: { current?: ReplayPage } = {};

/** The name of the innermost screen that is shown. */
export function getCurrentRoute(): string | undefined {
  return navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined;
}

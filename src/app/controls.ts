import { getCurrentRoute } from '#/hooks/navigation/container';
import { openRoute } from '#/hooks/navigation/navigation';
import { links } from '#/platform/links';
import type { RootState } from '#/state/root-state';

const controls = { openScreen: openRoute, getCurrentRoute, openLink: links.open };

export type AppControls = typeof controls;

/** Lets developers look at the state in the debugger: `appControls.getState()`. */
export function offerState(getState: () => RootState): void {
  const page = globalThis as typeof globalThis & { appControls?: object };
  if (__DEV__ && page.appControls) Object.assign(page.appControls, { getState });
}

/**
 * Lets browser tests do what a phone does to the app from outside. A test defines `appControls`
 * before the page is loaded; in production it doesn't exist. In development it is also available in
 * the debugger.
 */
export function offerControls(): void {
  const page = globalThis as typeof globalThis & { appControls?: Partial<AppControls> };
  if (__DEV__) page.appControls ??= {};
  if (page.appControls) Object.assign(page.appControls, controls);
}

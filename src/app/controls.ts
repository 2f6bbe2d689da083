import { getCurrentRoute } from '#/hooks/navigation/container';
import { openRoute } from '#/hooks/navigation/navigation';
import { links } from '#/platform/links';

const controls = { openScreen: openRoute, getCurrentRoute, openLink: links.open };

export type AppControls = typeof controls;

/**
 * A browser test does here what a phone does to the app from outside. It lays down `appControls`
 * before the page starts; users have none. In development the debugger has it as well.
 */
export function offerControls(): void {
  const page = globalThis as typeof globalThis & { appControls?: Partial<AppControls> };
  if (__DEV__) page.appControls ??= {};
  if (page.appControls) Object.assign(page.appControls, controls);
}

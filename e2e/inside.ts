import type { Page } from '@playwright/test';
import type { AppControls } from '../src/app/controls';
import { modalViews, stackViews, stepViews, views } from '../src/hooks/navigation/routes';
import type { ScreenName } from '../src/hooks/navigation/screen-params';
import { homeTab } from './people';

const screenNames = new Set<string>(
  Object.values({ ...stackViews, ...views, ...stepViews, ...modalViews }),
);

/**
 * Calls a function of `appControls` in the running app, for actions that a browser can't simulate.
 * `startApp` defines the object before the page starts, and the app adds the functions.
 */
async function call(page: Page, name: keyof AppControls, ...inputs: string[]): Promise<unknown> {
  await page.waitForFunction(`'${name}' in appControls`);
  return page.evaluate(`appControls.${name}(...${JSON.stringify(inputs)})`);
}

/** Opens a deep link, as if the user had pressed it in another app. */
export const openLink = (page: Page, path: string) =>
  call(page, 'openLink', `trevalo://app/${path}`);

export async function openScreen(page: Page, route: ScreenName): Promise<void> {
  if (!screenNames.has(route)) throw new Error(`No screen has the name "${route}"`);
  // Before that, the app has no screens to open.
  await homeTab(page).waitFor({ state: 'attached' });
  await call(page, 'openScreen', route);
}

export const getCurrentRoute = (page: Page) => call(page, 'getCurrentRoute');

/** Returns all data that the browser has saved for the app, including tokens. */
export async function readStorage(page: Page): Promise<string> {
  const tokens = await page.evaluate(() => JSON.stringify(sessionStorage));
  return tokens + JSON.stringify(await page.context().storageState({ indexedDB: true }));
}

import type { Page } from 'playwright-core';
import type { AppControls } from '../src/app/controls';

/**
 * Calls into the running app where a browser has no way to do what a phone does. `startApp` lays the
 * object down before the page starts; the app fills it.
 */
async function call(page: Page, name: keyof AppControls, ...inputs: string[]): Promise<unknown> {
  await page.waitForFunction(`'${name}' in appControls`);
  return page.evaluate(`appControls.${name}(...${JSON.stringify(inputs)})`);
}

/** Opens a link of the app, as a press on it in another app does. */
export const openLink = (page: Page, path: string) =>
  call(page, 'openLink', `trevalo://app/${path}`);

export const openScreen = (page: Page, route: string) => call(page, 'openScreen', route);

export const getCurrentRoute = (page: Page) => call(page, 'getCurrentRoute');

/** All that the browser keeps for the app, tokens included. */
export async function readStorage(page: Page): Promise<string> {
  const tokens = await page.evaluate(() => JSON.stringify(sessionStorage));
  return tokens + JSON.stringify(await page.context().storageState({ indexedDB: true }));
}

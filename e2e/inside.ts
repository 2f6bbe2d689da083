import type { Page } from 'playwright-core';

/** How the built code of a part of the app is recognised, and what is called of it. */
interface Part {
  mark: string;
  name: string;
}

const scripts = new Map<string, string>();

async function readScript(page: Page, address: string): Promise<string> {
  const code = scripts.get(address) ?? (await (await page.request.get(address)).text());
  scripts.set(address, code);
  return code;
}

/** The code that the page starts with, without what it gets later. */
async function readStartCode(page: Page): Promise<string> {
  const addresses = await page
    .locator('script[src][defer]')
    .evaluateAll((all) => all.map((one) => (one as HTMLScriptElement).src));
  return (await Promise.all(addresses.map((one) => readScript(page, one)))).join('\n');
}

/**
 * Calls into the running app where a browser has no way to do what a phone does. The bundler keeps
 * each part of the app under a number, with which its code ends.
 */
async function call(page: Page, { mark, name }: Part, ...inputs: unknown[]): Promise<unknown> {
  const code = await readStartCode(page);
  const part = code.split('\n').find((line) => line.includes(mark)) ?? '';
  const number = /,(\d+),\[[\d,]*\]\);$/.exec(part)?.[1];
  if (!number) throw new Error(`No part of the app has ${mark}`);
  const path = name.split('.');
  const target = `${JSON.stringify(path)}.reduce((part, key) => part[key], __r(${number}))`;
  return page.evaluate(`${target}(...${JSON.stringify(inputs)})`);
}

/** Somebody presses a link of the app in another app. */
export const openLink = (page: Page, path: string) =>
  call(page, { mark: 'getInitial:async', name: 'links.open' }, `trevalo://app/${path}`);

export const openScreen = (page: Page, route: string) =>
  call(page, { mark: 'e.openScreen=', name: 'openScreen' }, route);

export const getCurrentRoute = (page: Page) =>
  call(page, { mark: 'e.getCurrentRoute=', name: 'getCurrentRoute' });

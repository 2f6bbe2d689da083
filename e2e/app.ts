import {
  type Browser,
  type BrowserContext,
  type BrowserContextOptions,
  chromium,
  type Page,
} from 'playwright-core';
import { findCountry, startBackend } from '../backend/server';
import { CountrySiteId, getTimezone } from '../src/constants';

const flags = [
  '--no-first-run',
  '--disable-gpu',
  '--disable-quic',
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-sync',
  // To compile a page's script for speed takes longer than that saves where the page lives for seconds.
  ...(process.env.SHORT_LIVES ? ['--js-flags=--no-opt --no-maglev --single-threaded-gc'] : []),
  // A camera that shows a moving picture, and a user who allows it.
  '--use-fake-device-for-media-stream',
  '--use-fake-ui-for-media-stream',
];

export interface RunningApp {
  url: string;
  page: Page;
  /** A further page with nothing stored, as on another phone. */
  freshPage(): Promise<Page>;
  /** A browser of its own, which has compiled nothing of the app yet. */
  freshBrowser(storageState?: StorageState): Promise<{ page: Page; close(): Promise<void> }>;
  demo(
    action: 'reset' | 'fail' | 'flag' | 'identity' | 'release' | 'size' | 'stock' | 'store',
    body?: unknown,
  ): Promise<void>;
  close(): Promise<void>;
}

export type StorageState = Awaited<ReturnType<BrowserContext['storageState']>>;

const launch = () => chromium.launch({ executablePath: process.env.CHROMIUM_PATH, args: flags });

async function newPage(browser: Browser, options: BrowserContextOptions): Promise<Page> {
  const context = await browser.newContext({
    ...options,
    viewport: { width: 412, height: 915 },
    deviceScaleFactor: 2,
    hasTouch: true,
    locale: 'en-NZ',
  });
  // The machine may be busy with other tests.
  context.setDefaultTimeout(60_000);
  await context.addInitScript('globalThis.appControls = {}');
  return context.newPage();
}

/**
 * Lets the next start of a page find no connection. What it gives back connects the page again. The
 * page itself comes from the same server as everything else, so only its calls are cut off.
 */
export async function disconnect(page: Page): Promise<() => Promise<void>> {
  await page.route('**', (route) =>
    ['fetch', 'xhr'].includes(route.request().resourceType()) ? route.abort() : route.continue(),
  );
  const content = "Object.defineProperty(navigator, 'onLine', { get: () => false })";
  await page.addInitScript({ content });
  return async () => {
    await page.unroute('**');
    await page.evaluate("dispatchEvent(new Event('online'))");
  };
}

/**
 * What goes out to this address next arrives, but nobody hears of it; nor of `list`, which would tell,
 * when it is asked for after that.
 */
export async function dropResponse(page: Page, address: RegExp, list?: RegExp): Promise<void> {
  await page.route(
    address,
    async (route) => {
      await route.fetch();
      if (list) await page.route(list, (other) => other.abort(), { times: 1 });
      await route.abort();
    },
    { times: 1 },
  );
}

/** The built browser app on a backend of its own, seen through a phone-sized window. */
export async function startApp({
  site = 'NewZealand',
  staticFolder = process.env.STATIC_FOLDER ?? 'dist/web',
} = {}): Promise<RunningApp> {
  // The browser first: without one a backend would keep the test from ending.
  const browser = await launch();
  const backend = await startBackend({ port: 0, site, staticFolder });
  // A phone has the clock of its country. With another one its today is the store's yesterday for hours.
  const timezoneId = getTimezone(CountrySiteId[findCountry(site)]);
  const options = { baseURL: backend.url, timezoneId };
  return {
    url: backend.url,
    page: await newPage(browser, options),
    freshPage: () => newPage(browser, options),
    async freshBrowser(storageState) {
      const other = await launch();
      return {
        page: await newPage(other, { ...options, storageState }),
        close: () => other.close(),
      };
    },
    async demo(action, body = {}) {
      const answer = await fetch(`${backend.url}/__demo/${action}`, {
        method: 'POST',
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify(body),
      });
      if (!answer.ok) throw new Error(`/__demo/${action} answered ${answer.status}`);
    },
    async close() {
      await browser.close();
      await backend.close();
    },
  };
}

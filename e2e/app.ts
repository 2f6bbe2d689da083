import { type Browser, chromium, type Page } from 'playwright-core';
import { startBackend } from '../backend/server';

const flags = [
  '--no-first-run',
  '--disable-gpu',
  '--disable-quic',
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-sync',
];

export interface RunningApp {
  url: string;
  page: Page;
  /** A further page with nothing stored, as on another phone. */
  freshPage(): Promise<Page>;
  demo(action: 'reset' | 'fail' | 'flag' | 'release', body?: unknown): Promise<void>;
  close(): Promise<void>;
}

async function newPage(browser: Browser, url: string): Promise<Page> {
  const context = await browser.newContext({
    baseURL: url,
    viewport: { width: 412, height: 915 },
    deviceScaleFactor: 2,
    hasTouch: true,
    locale: 'en-NZ',
  });
  return context.newPage();
}

/** The built browser app on a backend of its own, seen through a phone-sized window. */
export async function startApp(site = 'NewZealand'): Promise<RunningApp> {
  const staticFolder = process.env.STATIC_FOLDER ?? 'dist/web';
  const backend = await startBackend({ port: 0, site, staticFolder });
  const browser = await chromium.launch({
    executablePath: process.env.CHROMIUM_PATH,
    args: flags,
  });
  return {
    url: backend.url,
    page: await newPage(browser, backend.url),
    freshPage: () => newPage(browser, backend.url),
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

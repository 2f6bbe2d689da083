import assert from 'node:assert/strict';
import { setTimeout as pause } from 'node:timers/promises';
import type { Locator, Page, Route } from '@playwright/test';
import { demoPassword } from '../backend/accounts';
import type { RunningApp } from './app';
import { getCurrentRoute } from './inside';
import { waitUntil } from './wait';

// User flows in which requests get something else than their response.

const response =
  (status: number, body: string, contentType = 'application/json') =>
  (route: Route) =>
    route.fulfill({ status, body, contentType });

/** Failures that can replace a response. */
const faults = {
  'a broken server': response(500, '{"errorCode":"SERVER_ERROR","msg":"Something went wrong"}'),
  'a bare refusal': response(401, ''),
  'an old token': response(401, '{"errorCode":"118","msg":"Expired token"}'),
  'a conflict': response(409, '{"errorCode":"CONFLICT","msg":"Busy"}'),
  'an empty record': response(200, '{}'),
  null: response(200, 'null'),
  'a page of a public network': response(200, '<html><body>Sign in</body></html>', 'text/html'),
  'no connection': (route: Route) => route.abort(),
  /** The request succeeds, but its response is lost. */
  'a lost answer': async (route: Route) => {
    await route.fetch();
    await route.abort();
  },
  'a late answer': async (route: Route) => {
    await pause(20_000);
    // The page may have given up by then.
    await route.continue().catch(() => {});
  },
} satisfies Record<string, (route: Route) => Promise<void>>;

export type FaultName = keyof typeof faults;
export const faultNames = Object.keys(faults) as FaultName[];

export interface Step {
  /** Runs once, however often the step is repeated. */
  fill?: (page: Page) => Promise<unknown>;
  /**
   * The button for the next step. If a failure has left the screen, also the button that returns to
   * it.
   */
  press?: (page: Page) => Locator;
  /** Visible after the step has succeeded. */
  end: (page: Page) => Locator;
}

/** Sends a request to the backend as the flow's user, independently of the app. */
export type Ask = <Body>(path: string) => Promise<Body>;

export interface UserFlow {
  steps: Step[];
  /**
   * Returns the data that the backend has saved, as the app would show it. Missing in flows without
   * changes.
   */
  held?: (ask: Ask) => Promise<string[]>;
  /**
   * Returns the data that the app shows at the end. Without it, the backend must have saved exactly
   * one entry.
   */
  told?: (page: Page) => Promise<string[]>;
  /** True if only entries that the flow has added count. */
  adds?: boolean;
}

export async function createAsk(
  { url }: Pick<RunningApp, 'url'>,
  username: string,
  storeId: string,
): Promise<Ask> {
  const login = await fetch(`${url}/api/v1/auth/login`, {
    method: 'POST',
    body: JSON.stringify({ username, password: demoPassword }),
  });
  const { token } = await login.json();
  const headers = { authorization: `Bearer ${token}`, storeId };
  return async (path) => (await fetch(url + path, { headers })).json();
}

const visible = { visible: true };

/** All elements that report a failure. */
const failures = (page: Page) =>
  page.getByRole('alert').or(page.getByRole('dialog')).or(wayOn(page)).filter(visible);

/** The button that closes a pop-up, or continues after data couldn't be loaded. */
const wayOn = (page: Page) =>
  page
    .getByRole('button', { name: /^(Try again|OK|Close|Back to basket|Go back)$/ })
    .filter(visible);

/**
 * Presses the button like a user: again after every reported failure, until the step has succeeded.
 */
async function take(page: Page, { fill, press, end }: Step, heard: Set<string>): Promise<void> {
  await fill?.(page);
  const limit = Date.now() + 60_000;
  const button = () => press?.(page).filter(visible).last();
  await button()?.click();
  const hasEnded = async () => (await end(page).filter(visible).count()) > 0;
  let hasFailed = false;
  while (!(await hasEnded())) {
    if (Date.now() > limit) {
      const place = await getCurrentRoute(page);
      assert.fail(`${place} leads nowhere. The user has heard: ${[...heard].join(' / ')}`);
    }
    for (const text of await failures(page).allInnerTexts()) {
      // A pop-up that is still opening has no text yet.
      if (!/\p{L}/u.test(text)) continue;
      heard.add(text.replace(/\s+/g, ' '));
      hasFailed = true;
    }
    // The pop-up that has just opened may already be the end of the step.
    if (hasFailed && !(await hasEnded())) {
      // If the button is covered or gone, the pop-up or screen in front must be left first.
      const isPressed = await button()
        ?.click({ timeout: 1_000 })
        .then(
          () => true,
          () => false,
        );
      // The end may have appeared while the press was tried. Its own buttons aren't pressed.
      if (!isPressed && !(await hasEnded()) && (await wayOn(page).count())) {
        await wayOn(page)
          .last()
          .click({ timeout: 1_000 })
          .catch(() => {});
      }
    }
    await pause(50);
  }
}

/** Completes a user flow in which the first request to each matching address fails. */
export async function go(
  page: Page,
  ask: Ask,
  { steps, told, held, adds }: UserFlow,
  calls: RegExp,
  fault: FaultName,
): Promise<{ hit: string[]; heard: string[] }> {
  const before = (adds && (await held?.(ask))) || [];
  const hit = new Set<string>();
  const heard = new Set<string>();
  await page.route(calls, async (route) => {
    const request = route.request();
    const call = `${request.method()} ${new URL(request.url()).pathname}`;
    if (hit.has(call) || !['fetch', 'xhr'].includes(request.resourceType()))
      return route.fallback();
    hit.add(call);
    await faults[fault](route);
  });
  try {
    for (const step of steps) await take(page, step, heard);
    assert.ok(hit.size > 0, `Nothing was sent to ${calls}`);
    if (!held) return { hit: [...hit], heard: [...heard] };
    const added = (await held(ask)).filter((entry) => !before.includes(entry));
    // Data that isn't announced appears by itself a little later.
    await waitUntil(
      async () => (told ? (await told(page)).sort() : ['one thing']),
      (texts) => (told ? texts.join() === added.sort().join() : added.length === 1),
      (texts) => `The user was told of ${texts}, the backend holds ${added}`,
    );
  } finally {
    await page.unroute(calls);
  }
  return { hit: [...hit], heard: [...heard] };
}

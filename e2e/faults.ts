import assert from 'node:assert/strict';
import { setTimeout as pause } from 'node:timers/promises';
import type { Locator, Page, Route } from 'playwright-core';
import { demoPassword } from '../backend/accounts';
import type { RunningApp } from './app';
import { getCurrentRoute } from './inside';
import { waitUntil } from './wait';

// Ways through the app on which a call gets something else than its response.

const answer =
  (status: number, body: string, contentType = 'application/json') =>
  (route: Route) =>
    route.fulfill({ status, body, contentType });

/** What can come in place of a response. */
const faults = {
  'a broken server': answer(500, '{"errorCode":"SERVER_ERROR","msg":"Something went wrong"}'),
  'a bare refusal': answer(401, ''),
  'an old token': answer(401, '{"errorCode":"118","msg":"Expired token"}'),
  'a conflict': answer(409, '{"errorCode":"CONFLICT","msg":"Busy"}'),
  'an empty record': answer(200, '{}'),
  null: answer(200, 'null'),
  'a page of a public network': answer(200, '<html><body>Sign in</body></html>', 'text/html'),
  'no connection': (route: Route) => route.abort(),
  /** What was sent has arrived, but nobody hears of it. */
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
  /** What is done once, however often the step has to be tried. */
  fill?: (page: Page) => Promise<unknown>;
  /** Leads on; also back to here, where a failure leads away. */
  press?: (page: Page) => Locator;
  /** What is seen once the step has succeeded. */
  end: (page: Page) => Locator;
}

/** Asks the backend itself in the name of the road's user, whatever the app says. */
export type Ask = <Body>(path: string) => Promise<Body>;

export interface UserFlow {
  steps: Step[];
  /** What the backend holds, as the user would be told of it. Nothing where they only look around. */
  held?: (ask: Ask) => Promise<string[]>;
  /** What the user has been told of it at the end. Without it, it's one thing and no more. */
  told?: (page: Page) => Promise<string[]>;
  /** Whether only what the road has added counts. */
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

/** Whatever says that something has failed. */
const failures = (page: Page) =>
  page.getByRole('alert').or(page.getByRole('dialog')).or(wayOn(page)).filter(visible);

/** The button that leads out of a pop-up, or on from what could not be loaded. */
const wayOn = (page: Page) =>
  page
    .getByRole('button', { name: /^(Try again|OK|Close|Back to basket|Go back)$/ })
    .filter(visible);

/** Presses like a user: again once a failure was told, until the step has succeeded. */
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
      // What is about to open says nothing yet.
      if (!/\p{L}/u.test(text)) continue;
      heard.add(text.replace(/\s+/g, ' '));
      hasFailed = true;
    }
    // The pop-up that has just opened may be the end itself.
    if (hasFailed && !(await hasEnded())) {
      // What lies over the button, or has gone away with it, must be left first.
      const isPressed = await button()
        ?.click({ timeout: 1_000 })
        .then(
          () => true,
          () => false,
        );
      // While the press was tried, the end may have opened: its own way on isn't pressed.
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

/** Goes a road on which the first call to each address of this kind gets the fault. */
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
    // What nobody is told of comes by itself a little later.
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

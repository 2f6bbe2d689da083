import assert from 'node:assert/strict';
import { setTimeout as pause } from 'node:timers/promises';
import type { Locator, Page, Route } from '@playwright/test';
import { demoPassword } from '../backend/accounts';
import type { RunningApp } from './app';
import { getCurrentRoute } from './inside';
import { waitUntil } from './wait';

// User flows in which requests fail or get another response.

const response =
  (status: number, body: string, contentType = 'application/json') =>
  (route: Route) =>
    route.fulfill({ status, body, contentType });

/** Failures that can replace a response. */
const faults = {
  'a server error': response(500, '{"errorCode":"SERVER_ERROR","msg":"Something went wrong"}'),
  'a 401 without a body': response(401, ''),
  'an expired token': response(401, '{"errorCode":"118","msg":"Expired token"}'),
  'a conflict': response(409, '{"errorCode":"CONFLICT","msg":"Busy"}'),
  'an empty record': response(200, '{}'),
  null: response(200, 'null'),
  'a captive portal': response(200, '<html><body>Sign in</body></html>', 'text/html'),
  'no connection': (route: Route) => route.abort(),
  /** The request succeeds, but its response is lost. */
  'a lost response': async (route: Route) => {
    await route.fetch();
    await route.abort();
  },
  'a late response': async (route: Route) => {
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
export type Request = <Body>(path: string) => Promise<Body>;

export interface UserFlow {
  steps: Step[];
  /**
   * Returns the data that the backend has saved, as the app would show it. Missing in flows without
   * changes.
   */
  getSaved?: (request: Request) => Promise<string[]>;
  /**
   * Returns the data that the app shows at the end. Without it, the backend must have saved exactly
   * one entry.
   */
  getShown?: (page: Page) => Promise<string[]>;
  /** True if `getSaved` also returns entries from before the flow, which don't count. */
  countsOnlyNew?: boolean;
}

export async function createRequest(
  { url }: Pick<RunningApp, 'url'>,
  username: string,
  storeId: string,
): Promise<Request> {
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
  page.getByRole('alert').or(page.getByRole('dialog')).or(continueButton(page)).filter(visible);

/** The button that closes a pop-up, or continues after data couldn't be loaded. */
const continueButton = (page: Page) =>
  page
    .getByRole('button', { name: /^(Try again|OK|Close|Back to basket|Go back)$/ })
    .filter(visible);

/**
 * Presses the button like a user: again after every reported failure, until the step has succeeded.
 */
async function runStep(
  page: Page,
  { fill, press, end }: Step,
  messages: Set<string>,
): Promise<void> {
  await fill?.(page);
  const limit = Date.now() + 60_000;
  const button = () => press?.(page).filter(visible).last();
  await button()?.click();
  const hasEnded = async () => (await end(page).filter(visible).count()) > 0;
  let hasFailed = false;
  while (!(await hasEnded())) {
    if (Date.now() > limit) {
      const screen = await getCurrentRoute(page);
      assert.fail(`The flow is stuck on ${screen}. Messages so far: ${[...messages].join(' / ')}`);
    }
    for (const text of await failures(page).allInnerTexts()) {
      // A pop-up that is still opening has no text yet.
      if (!/\p{L}/u.test(text)) continue;
      messages.add(text.replace(/\s+/g, ' '));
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
      if (!isPressed && !(await hasEnded()) && (await continueButton(page).count())) {
        await continueButton(page)
          .last()
          .click({ timeout: 1_000 })
          .catch(() => {});
      }
    }
    await pause(50);
  }
}

/** Completes a user flow in which the first request to each matching address fails. */
export async function runFlow(
  page: Page,
  request: Request,
  { steps, getShown, getSaved, countsOnlyNew }: UserFlow,
  calls: RegExp,
  fault: FaultName,
): Promise<{ failedCalls: string[]; messages: string[] }> {
  const before = (countsOnlyNew && (await getSaved?.(request))) || [];
  const failedCalls = new Set<string>();
  const messages = new Set<string>();
  await page.route(calls, async (route) => {
    const call = route.request();
    const name = `${call.method()} ${new URL(call.url()).pathname}`;
    if (failedCalls.has(name) || !['fetch', 'xhr'].includes(call.resourceType()))
      return route.fallback();
    failedCalls.add(name);
    await faults[fault](route);
  });
  try {
    for (const step of steps) await runStep(page, step, messages);
    assert.ok(failedCalls.size > 0, `Nothing was sent to ${calls}`);
    if (!getSaved) return { failedCalls: [...failedCalls], messages: [...messages] };
    const added = (await getSaved(request)).filter((entry) => !before.includes(entry));
    // Data that isn't announced appears by itself a little later.
    await waitUntil(
      async () => (getShown ? (await getShown(page)).sort() : ['one entry']),
      (texts) => (getShown ? texts.join() === added.sort().join() : added.length === 1),
      (texts) => `The app shows ${texts}, the backend has saved ${added}`,
    );
  } finally {
    await page.unroute(calls);
  }
  return { failedCalls: [...failedCalls], messages: [...messages] };
}

import { after, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { type RunningApp, startApp } from './app';
import { createAsk, type FaultName, go } from './faults';
import { enter } from './people';
import { roads } from './roads';

type Row = [road: keyof typeof roads, calls: RegExp, ...faults: FaultName[]];

// Each row: on this road the first call to each address of this kind gets one of these in place of its
// answer. The user has to hear of it, to come to the end all the same, and to be told what the backend
// holds.

/** Ways into the app, which begin with nobody signed in. */
const entrances: Row[] = [
  ['a sign-in', /\/account/, 'a broken server', 'an empty record'],
  ['a sign-in', /\/content/, 'no connection'],
  ['a registration', /\/auth/, 'a broken server', 'a page of a public network'],
];

/** Roads of an owner, who goes them one after another. */
const roadsOfOwner: Row[] = [
  ['an order', /\/orders$/, 'an old token', 'a lost answer'],
  ['past orders', /\/order(s\/oms)?\?/, 'a bare refusal', 'null'],
  ['a look at every screen', /\/(api|bff|support)\//, 'a broken server', 'an empty record'],
];

let app: RunningApp;
before(async () => {
  app = await startApp();
});
after(() => app.close());

function walk(rows: Row[], open: () => Promise<Page>): void {
  for (const [road, calls, ...faults] of rows) {
    for (const fault of faults) {
      test(`${road}, with ${fault} from ${calls}`, async () => {
        const page = await open();
        await go(page, await createAsk(app, '0211234567', '500120'), roads[road], calls, fault);
      });
    }
  }
}

walk(entrances, async () => {
  await app.demo('reset');
  const page = await app.freshPage();
  await page.goto('/');
  return page;
});

let ownersPage: Promise<Page> | undefined;
walk(roadsOfOwner, () => {
  ownersPage ??= enter(app, 'Mia');
  return ownersPage;
});

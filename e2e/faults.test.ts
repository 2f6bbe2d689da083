import { after, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { type RunningApp, startApp } from './app';
import { createAsk, type FaultName, go } from './faults';
import { enter } from './people';
import { userFlows } from './user-flows';

type Row = [road: keyof typeof userFlows, calls: RegExp, ...faults: FaultName[]];

// Each row: on this road the first call to each address of this kind gets one of these in place of
// its response. The user has to hear of it, to come to the end all the same, and to be told what
// the backend holds.

/** Ways into the app, which begin with nobody signed in. */
const entrances: Row[] = [
  ['a sign-in', /\/account/, 'a broken server', 'an empty record'],
  ['a sign-in', /\/content/, 'no connection'],
  ['a sign-in', /\/(authn|sessions\/me|authorize|token)/, 'a broken server', 'no connection'],
  ['a registration', /\/auth/, 'a broken server', 'a page of a public network'],
];

/** Roads of an owner, who goes them one after another. */
const roadsOfOwner: Row[] = [
  ['an order', /\/orders$/, 'an old token', 'a lost answer'],
  ['past orders', /\/order(s\/oms)?\?/, 'a bare refusal', 'null'],
  ['a look at every screen', /\/(api|bff|support)\//, 'a broken server', 'an empty record'],
];

/** Only some countries have them. */
const roadsAbroad: { site: string; prepare: (app: RunningApp) => Promise<unknown>; row: Row }[] = [
  {
    site: 'Poland',
    async prepare({ demo }) {
      for (const name of ['bff-multiple-cart-persist', 'ProductCatalog_UseCategoriesAPI']) {
        await demo('flag', { name, value: true });
      }
    },
    row: ['an order from one of two baskets', /\/carts\//, 'a broken server'],
  },
  {
    site: 'Turkey',
    prepare: ({ demo }) => demo('store', { storeId: '500120', points: 1_000 }),
    row: ['a reward for points and cash', /\/order(\/update)?$/, 'a lost answer'],
  },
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
        const { origin: url } = new URL(page.url());
        await go(
          page,
          await createAsk({ url }, '0211234567', '500120'),
          userFlows[road],
          calls,
          fault,
        );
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

for (const { site, prepare, row } of roadsAbroad) {
  let foreign: RunningApp | undefined;
  after(() => foreign?.close());
  walk([row], async () => {
    foreign = await startApp({ site });
    await prepare(foreign);
    return enter(foreign, 'Mia');
  });
}

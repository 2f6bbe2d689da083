import type { Page } from '@playwright/test';
import { type RunningApp, startApp, test } from './app';
import { createRequest, type FaultName, runFlow } from './faults';
import { enter } from './people';
import { userFlows } from './user-flows';

type Row = [flow: keyof typeof userFlows, calls: RegExp, ...faults: FaultName[]];

// For each row, the first request to each matching address in this user flow gets one of these
// failures instead of its response. The user must see an error, be able to complete the flow, and
// see the same result as the backend has saved.

/** User flows that start without a signed-in user. */
const flowsBeforeSignIn: Row[] = [
  ['a sign-in', /\/account/, 'a server error', 'an empty record'],
  ['a sign-in', /\/content/, 'no connection'],
  ['a sign-in', /\/(authn|sessions\/me|authorize|token)/, 'a server error', 'no connection'],
  ['a new password', /\/changepwd/, 'a lost response'],
  ['a new phone number', /\/changeUserId/, 'a lost response'],
  ['a forgotten password', /\/reset_password/, 'a lost response'],
  ['a registration', /\/auth/, 'a server error', 'a captive portal'],
];

/** User flows of a signed-in user, who completes them one after another. */
const flowsOfOwner: Row[] = [
  ['an order', /\/orders$/, 'an expired token', 'a lost response', 'a conflict'],
  ['past orders', /\/order(s\/oms)?\?/, 'a 401 without a body', 'null'],
  ['a look at every screen', /\/(api|bff|support)\//, 'a server error', 'an empty record'],
];

/** User flows that only exist in some countries. */
const flowsOfCountries: {
  site: string;
  prepare: (app: RunningApp) => Promise<unknown>;
  row: Row;
}[] = [
  {
    site: 'Poland',
    async prepare({ demo }) {
      for (const name of ['bff-multiple-cart-persist', 'ProductCatalog_UseCategoriesAPI']) {
        await demo('flag', { name, value: true });
      }
    },
    row: ['an order from one of two baskets', /\/carts\//, 'a server error'],
  },
  {
    site: 'Turkey',
    prepare: ({ demo }) => demo('store', { storeId: '500120', points: 1_000 }),
    row: ['a reward for points and cash', /\/order(\/update)?$/, 'a lost response'],
  },
];

// Each test continues where the previous one ended.
test.describe.configure({ mode: 'serial' });

let app: RunningApp;
test.beforeAll(async () => {
  app = await startApp();
});
test.afterAll(() => app.close());

function testFlows(rows: Row[], open: () => Promise<Page>): void {
  for (const [flow, calls, ...faults] of rows) {
    for (const fault of faults) {
      test(`${flow}, with ${fault} from ${calls}`, async () => {
        const page = await open();
        const { origin: url } = new URL(page.url());
        await runFlow(
          page,
          await createRequest({ url }, '0211234567', '500120'),
          userFlows[flow],
          calls,
          fault,
        );
      });
    }
  }
}

testFlows(flowsBeforeSignIn, async () => {
  await app.demo('reset');
  const page = await app.freshPage();
  await page.goto('/');
  return page;
});

let ownersPage: Promise<Page> | undefined;
testFlows(flowsOfOwner, () => {
  ownersPage ??= enter(app, 'Mia');
  return ownersPage;
});

for (const { site, prepare, row } of flowsOfCountries) {
  let countryApp: RunningApp | undefined;
  test.afterAll(() => countryApp?.close());
  testFlows([row], async () => {
    countryApp = await startApp({ site });
    await prepare(countryApp);
    return enter(countryApp, 'Mia');
  });
}

import assert from 'node:assert/strict';
import { type RunningApp, startApp, test } from './app';
import { enter } from './people';
import { crisps, getButton, order, placeOrder } from './shopping';

let app: RunningApp;
test.beforeAll(async () => {
  app = await startApp({ site: 'NewZealand' });
});
test.afterAll(() => app.close());

test('the suggestion service is told which products were ordered', async () => {
  const page = await enter(app, 'Mia');
  await order(page, crisps, 5);
  await getButton(page, 'Checkout').click();
  await getButton(page, 'Place order').waitFor();
  const message = page.waitForResponse((response) =>
    Boolean(response.request().postData()?.includes('createRecommendationB2BWB')),
  );
  await placeOrder(page);
  assert.deepEqual(await (await message).json(), {
    data: { createRecommendationB2BWB: { success: true } },
  });
});

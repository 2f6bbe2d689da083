import assert from 'node:assert/strict';
import { checkAccessibility } from './accessibility';
import { type RunningApp, startApp, test } from './app';
import { enter, goBack } from './people';
import { waitUntil } from './wait';

let app: RunningApp;
test.beforeAll(async () => {
  app = await startApp();
});
test.afterAll(() => app.close());

test('a user orders a reward, finds its code again, and claims an offer', async () => {
  const page = await enter(app);
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(error.message));

  await page.getByRole('tab', { name: 'Rewards' }).click();
  await page.getByText('Cinema tickets for two').click();
  await page.getByTestId('btn_reward_add_to_bag').click();
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByTestId('place_reward_Order_Button').click();
  const copy = page.getByRole('button', { name: 'Copy code' });
  await copy.waitFor();
  const code = await page.getByTestId(/^offers_card_attempt_left_text/).innerText();
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await copy.click();
  await waitUntil(
    () => page.evaluate(() => navigator.clipboard.readText()),
    (text) => text === code,
    (text) => `Copied: ${text}`,
  );

  await page.getByRole('button', { name: 'See your rewards' }).click();
  const history = page.getByTestId('vw_flatlist_your_rewards');
  await history.getByRole('button', { name: 'Cinema tickets for two' }).first().click();
  await history.getByText(code).waitFor();
  await checkAccessibility(page);

  await goBack(page);
  await page.getByRole('tab', { name: 'Offers' }).click();
  await page.getByRole('button', { name: 'See my code' }).first().click();
  await page.getByRole('button', { name: 'Copy code' }).waitFor();
  await checkAccessibility(page);
  await page.getByRole('button', { name: '20% off shop insurance' }).click();
  await page.getByText('To redeem please copy below code.').waitFor();
  await checkAccessibility(page);

  assert.deepEqual(errors, []);
});

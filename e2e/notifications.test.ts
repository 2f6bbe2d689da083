import { checkAccessibility } from './accessibility';
import { type RunningApp, startApp, test } from './app';
import { enter, goBack } from './people';

let app: RunningApp;
test.beforeAll(async () => {
  app = await startApp();
});
test.afterAll(() => app.close());

test('a user reads a notification and opens its topic', async () => {
  const page = await enter(app);
  await page.getByTestId('btn_header_bell_right').first().click();
  await page.getByRole('button', { name: /^Unread New promotions/ }).click();
  await page.getByTestId('notification_modal').waitFor();
  await checkAccessibility(page);
  await goBack(page);
  await page.getByRole('button', { name: /^New promotions/ }).waitFor();
  await checkAccessibility(page);

  await page.getByTestId('btn_header_search').last().click();
  await page.getByTestId('txt_search_input').fill('cancelled');
  await page.getByText('result', { exact: true }).waitFor();
  await checkAccessibility(page);
  await page
    .getByRole('button', { name: /Your order was cancelled/ })
    .last()
    .click();
  await page.getByRole('button', { name: 'Take a look' }).click();
  await page.getByTestId('vw_filterContainer').waitFor();
});

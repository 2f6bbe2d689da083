import type { Page } from '@playwright/test';
import { views } from '../src/hooks/navigation/routes';
import { checkAccessibility } from './accessibility';
import { type RunningApp, startApp, test } from './app';
import { openScreen } from './inside';
import { enter, goBack } from './people';

let app: RunningApp;
test.beforeAll(async () => {
  app = await startApp();
});
test.afterAll(() => app.close());

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).filter({ visible: true }).first().click();

test("a user reads the store's tasks and opens the products that count", async () => {
  const page = await enter(app);
  await page.getByRole('tab', { name: 'Opportunities' }).click();
  await page.getByText('Earn with your store').waitFor();
  await press(page, /Top spot/);
  await page.getByText('What the top spot looks like').waitFor();
  await checkAccessibility(page);
  await goBack(page);
  await press(page, /Stock all 3 must-have products/);
  await page.getByText('Always have these drinks cold.').waitFor();
  await checkAccessibility(page);
  await press(page, 'See the products that count');
  await page.getByText('Always have these drinks cold.').waitFor({ state: 'hidden' });
  await page.getByText('Aorani Still Water').filter({ visible: true }).first().waitFor();
});

test("a store that can't order in the app sees the progress of its challenges", async () => {
  await app.demo('store', { storeId: '500402', permissions: 'CE' });
  const page = await enter(app, 'Hana');
  await openScreen(page, views.sellMore);
  const pages = [
    ['Something for everyone', 'Earn up to 100 points with 4 products'],
    ['Snack racks in your store', 'See racks up close'],
    ['Our drinks in your cooler', 'See month by month'],
    ['Top spot, top points', 'What the top spot looks like'],
  ] as const;
  for (const [card, text] of pages) {
    await press(page, new RegExp(card));
    await page.getByText(text).waitFor();
    await checkAccessibility(page);
    await goBack(page);
    await page.getByText(text).waitFor({ state: 'hidden' });
  }
});

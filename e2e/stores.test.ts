import assert from 'node:assert/strict';
import type { Page } from '@playwright/test';
import { views } from '../src/hooks/navigation/routes';
import { checkAccessibility } from './accessibility';
import { dropResponse, type RunningApp, startApp, test } from './app';
import { openScreen } from './inside';
import { closePoints, enter, field } from './people';
import { crisps, getButton, openBasket, order, total } from './shopping';

let app: RunningApp;
test.beforeAll(async () => {
  app = await startApp();
});
test.afterAll(() => app.close());

const profileOf = (page: Page) => page.getByTestId('store_info_card');
const nameOf = (page: Page, name: string) =>
  page.getByTestId('txt_store_name').getByText(name, { exact: true }).waitFor();
const cardOf = (page: Page, storeId: string) =>
  page.getByTestId(`vw_store_card_${storeId}`).filter({ visible: true }).getByRole('button');

async function expectCredit(page: Page, used: string, available: string): Promise<void> {
  await page.getByTestId('credit_used').getByText(used).waitFor();
  await page.getByTestId('credit_available').getByText(available, { exact: true }).waitFor();
}

test('a user with two stores', async () => {
  await app.demo('store', { storeId: '500120', creditUsed: 12_800 });
  await app.demo('store', { storeId: '500121', creditUsed: 2000 });
  const page = await enter(app, 'Mia');
  await openScreen(page, views.myStores);

  await test.step('sees the credit of each, even if the response for the last one is slow', async () => {
    await nameOf(page, 'Harbour Street Dairy');
    await expectCredit(page, '$ 12,800.00', '$ 2,200.00');
    await page.getByText('You’ve used 85% of your credit').waitFor();

    await app.demo('fail', { path: '/order/credit', hold: true, times: 1 });
    await cardOf(page, '500121').click();
    await getButton(page, 'Switch store').click();
    await closePoints(page);
    await getButton(page, 'Close').click();
    await nameOf(page, 'Beach Road Superette');
    assert.equal(await page.getByTestId('credit_used').count(), 0);
    await cardOf(page, '500120').click();
    await getButton(page, 'Switch store').click();
    // The browser itself delays the second request until the first one has a response.
    await app.demo('release');
    await expectCredit(page, '$ 12,800.00', '$ 2,200.00');

    await cardOf(page, '500121').click();
    await getButton(page, 'Switch store').click();
    await expectCredit(page, '$ 2,000.00', '$ 6,000.00');
    await checkAccessibility(page);
  });

  await test.step('renames one', async () => {
    await getButton(page, 'Edit').click();
    const name = field(page, 'txt_store_nickname');
    await name.fill('harbour street dairy');
    await getButton(page, 'Save').click();
    await page.getByText('Another store has this nickname already').waitFor();
    await checkAccessibility(page);
    await name.fill('By the beach');
    await getButton(page, 'Save').click();
    await page.getByText('Your store has a new nickname').waitFor();
    await getButton(page, 'Close').first().click();
    await nameOf(page, 'By the beach');
    await cardOf(page, '500121').getByText('By the beach').waitFor();
  });

  await test.step('adds a third one', async () => {
    await getButton(page, 'Add a store').click();
    const taxNumber = field(page, 'txt_add_store_tax_id');
    await taxNumber.fill('066420118');
    await field(page, 'txt_add_store_number').fill('500889');
    const serverError = { path: '/auth/addStore', status: 500, errorCode: '999', times: 1 };
    await app.demo('fail', serverError);
    await page.getByTestId('btn_add_store').click();
    await page.getByRole('alert').filter({ hasText: 'Something went wrong' }).waitFor();
    await page.getByTestId('btn_add_store').click();
    await page.getByText('We don’t know this store').waitFor();
    await checkAccessibility(page);
    await field(page, 'txt_add_store_number').fill('500888');
    await page.getByTestId('btn_add_store').click();
    await page.getByText('Your store has been added').waitFor();
    await nameOf(page, 'By the beach');
    await cardOf(page, '500888').getByText('Station Mini Mart').waitFor();
    assert.equal(await profileOf(page).count(), 1);
  });

  await test.step('has a store that was added although the response was lost', async () => {
    await getButton(page, 'Add a store').click();
    await field(page, 'txt_add_store_tax_id').fill('088-155-201');
    await field(page, 'txt_add_store_number').fill('500777');
    await dropResponse(page, /\/auth\/addStore/);
    await page.getByTestId('btn_add_store').click();
    await page.getByRole('alert').filter({ hasText: 'Something went wrong' }).waitFor();
    await page.getByTestId('btn_add_store').click();
    await page.getByText('Your store has been added').waitFor();
    await getButton(page, 'See all (4)').click();
    await cardOf(page, '500777').getByText('Kowhai Kiosk').waitFor();
  });
});

test('a user with two hundred stores finds one, and must confirm leaving the basket', async () => {
  const page = await enter(app, 'Wiremu');
  await order(page, crisps, 1);
  await total(page).waitFor();
  await openScreen(page, views.myStores);
  await getButton(page, 'See all (200)').click();
  await cardOf(page, '510200').waitFor();
  await checkAccessibility(page);

  await page.getByTestId('all_stores_header').getByRole('button', { name: 'Search' }).click();
  const text = page.getByTestId('txt_search_input').filter({ visible: true });
  await text.fill('nowhere');
  await page.getByText('Nothing found').waitFor();
  await text.fill('TUI kiosk 2');
  await cardOf(page, '510066').click();
  await page.getByTestId('clear_all_popup_change_store_alert').waitFor();
  await page.getByTestId('clear_all_popup_change_store_alert').getByText('Cancel').click();
  await cardOf(page, '510066').click();
  await page.getByTestId('clear_all_popup_change_store_alert').getByRole('button').last().click();
  await closePoints(page);
  await cardOf(page, '510066').waitFor();
  await page.goBack();
  await nameOf(page, 'Tūī Kiosk 2');
  await page.goBack();
  await openBasket(page);
  await total(page).waitFor({ state: 'hidden' });
});

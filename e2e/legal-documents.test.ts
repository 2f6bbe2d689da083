import assert from 'node:assert/strict';
import type { Page } from '@playwright/test';
import { checkAccessibility } from './accessibility';
import { type RunningApp, startApp, test } from './app';
import { closePoints, enter, openLogin, signIn } from './people';

let app: RunningApp;
test.beforeAll(async () => {
  app = await startApp();
});
test.afterAll(() => app.close());

const userWithNewTerms = '0210000004';
const getContinueButton = (page: Page) => page.getByRole('button', { name: 'Continue' });

async function openChanges(): Promise<Page> {
  const page = await openLogin(app);
  await signIn(page, userWithNewTerms);
  await page.getByRole('heading', { name: 'We’ve updated our terms and conditions' }).waitFor();
  return page;
}

test("a user who doesn't accept the new terms can leave", async () => {
  const page = await openChanges();
  await getContinueButton(page).click();
  await page.getByText('Please accept the terms and conditions to continue.').waitFor();
  await checkAccessibility(page);
  await page.getByRole('button', { name: 'Log out' }).click();
  await page.getByTestId('btn_login_text').waitFor();
  await page.reload();
  await page.getByTestId('btn_login_text').waitFor();
});

test('new terms are read, accepted and saved before the app opens', async () => {
  const page = await openChanges();
  await page.getByRole('link', { name: 'Terms and conditions' }).click();
  await page.getByText('An order is binding once the app shows its number.').waitFor();
  await checkAccessibility(page);
  await page.getByTestId('html_content_close_button').click();

  await page.getByRole('checkbox').click();
  await app.demo('fail', { path: '/account', status: 500, times: 1 });
  await getContinueButton(page).click();
  await page.getByText('Something went wrong. Please try again.').waitFor();

  const isUpdate = (method: string, url: string) => method === 'PUT' && url.includes('/account');
  const sent: string[] = [];
  page.on('request', (request) => {
    if (isUpdate(request.method(), request.url())) sent.push(request.postData() ?? '');
  });
  await getContinueButton(page).dblclick();
  await closePoints(page);
  await page.getByText('Hi, Sam').waitFor();
  assert.equal(sent.length, 1);
  const { termsAccepted } = JSON.parse(sent[0] ?? '');
  assert.equal(termsAccepted.length, 1);
  assert.equal(termsAccepted[0].contentId, 'terms-and-conditions');
  assert.equal(termsAccepted[0].version_number, 3);
  assert.match(termsAccepted[0].date, /^\d{4}-\d\d-\d\d$/);

  // The app doesn't ask again.
  await page.reload();
  await page.getByText('Hi, Sam').waitFor();
});

test('terms that have changed since the last start are shown when they arrive', async () => {
  const page = await enter(app);
  // Some data is saved shortly after the sign-in.
  await page.waitForTimeout(3_000);
  await page.route(/\/content$/, async (route) => {
    const response = await route.fetch();
    const text = await response.text();
    await route.fulfill({
      response,
      body: text.replace('"version_number":3', '"version_number":4'),
    });
  });
  await page.reload();
  await page.getByRole('heading', { name: 'We’ve updated our terms and conditions' }).waitFor();
});

test('in Mexico a user who declines the new terms closes the account, and can change their mind', async () => {
  const mexico = await startApp({ site: 'Mexico' });
  const page = await openLogin(mexico);
  await signIn(page, userWithNewTerms);
  const decline = page.getByTestId('btn_reject_documents');
  await decline.click();
  await page.getByTestId('vw_clear_all_no_close_account').click();
  await checkAccessibility(page);
  await decline.click();
  await page.getByTestId('vw_clear_all_yes_close_account').click();
  await page.getByTestId('btn_login_text').waitFor();
});

test('in Egypt new terms are accepted or declined below their text, and a refusal is saved', async () => {
  const egypt = await startApp({ site: 'Egypt' });
  await egypt.demo('flag', { name: 'enable-new-design', value: true });
  const page = await openLogin(egypt);
  await signIn(page, userWithNewTerms);
  await page.getByTestId('btn_document_status').click();
  await page.getByRole('button', { name: 'رفض' }).click();
  const sent = page.waitForRequest((request) => /termsAccepted/.test(request.postData() ?? ''));
  await page.getByTestId('btn_accept_documents').click();
  const { termsAccepted } = JSON.parse((await sent).postData() ?? '');
  assert.equal(termsAccepted[0].termCondAccepted, false);
  await page.getByTestId('btn_accept_documents').waitFor({ state: 'detached' });
});

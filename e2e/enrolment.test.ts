import assert from 'node:assert/strict';
import { test } from 'node:test';
import { checkAccess } from './access';
import { startApp } from './app';
import { homeTab, openLogin, signIn, tane } from './people';

test('a user whose store is no longer verified sees to its papers or leaves', async () => {
  const app = await startApp({ site: 'Egypt' });
  try {
    const page = await openLogin(app);
    await signIn(page, tane);
    await page.getByRole('button', { name: 'متابعة' }).click();
    const warning = page.getByTestId('jira_warning_popup');
    assert.equal(await warning.count(), 0);

    const issueLink = `${app.url}/pages/privacy-policy`;
    await app.demo('store', { storeId: '500340', enrolledJiraStatus: 'In progress', issueLink });
    await page.reload();
    await warning.waitFor();
    await checkAccess(page);

    const ticket = page.waitForEvent('popup');
    await page.getByRole('button', { name: 'عرض الحالة' }).click();
    assert.equal((await ticket).url(), issueLink);
    await warning.waitFor();

    await page.getByRole('button', { name: 'إغلاق' }).click();
    const welcome = page.getByTestId('btn_login_text');
    await welcome.waitFor();
    assert.equal(await warning.count(), 0);
    await page.reload();
    await welcome.waitFor();
    assert.equal(await homeTab(page).count(), 0);
  } finally {
    await app.close();
  }
});

import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { views } from '../src/hooks/navigation/routes';
import { checkAccess } from './access';
import { type RunningApp, startApp } from './app';
import { getCurrentRoute, openScreen } from './inside';
import { enter } from './people';

let app: RunningApp;
before(async () => {
  app = await startApp();
});
after(() => app.close());

test('targets come up on Home once it is scrolled, and lead to their pages', async () => {
  const page = await enter(app);
  await page.getByTestId('quick_action_button_home_page').hover();
  await page.mouse.wheel(0, 400);
  const targets = page.getByTestId('oqa_section');
  await targets.getByText('400 pts').first().waitFor();
  await checkAccess(page);
  await targets.getByRole('button', { name: /Order .* of Crunela/ }).click();
  await targets.waitFor({ state: 'hidden' });
  assert.equal(await getCurrentRoute(page), views.targetDetailView);
});

test('a product tells which targets it counts for', async () => {
  await app.demo('reset');
  await app.demo('flag', { name: 'enable-new-design', value: true });
  const page = await enter(app);
  await openScreen(page, views.searchProduct);
  await page.getByPlaceholder('Search', { exact: true }).fill('Brelta Cola');
  await page
    .getByRole('button', { name: /^Brelta Cola/ })
    .first()
    .click();
  const targets = page.getByTestId('vw_associated_products_container');
  await targets.getByText('380 pts').waitFor();
  await checkAccess(page);
  await targets.getByRole('button', { name: /Brelta ladder/ }).click();
  await targets.waitFor({ state: 'hidden' });
  assert.equal(await getCurrentRoute(page), views.targetDetailView);
});

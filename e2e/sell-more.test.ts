import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { stepViews, views } from '../src/hooks/navigation/routes';
import { checkAccess } from './access';
import { type RunningApp, startApp } from './app';
import { getCurrentRoute, openScreen } from './inside';
import { enter } from './people';

let app: RunningApp;
before(async () => {
  app = await startApp({ site: 'NewZealand' });
});
after(() => app.close());

test('an owner sees on one page what earns points, and goes on to the racks from there', async () => {
  const page = await enter(app);
  await page.getByRole('tab', { name: 'Opportunities' }).click();
  await page.getByText('Earn with your orders').waitFor();
  await page.getByText('Earn with your store').waitFor();
  await checkAccess(page);
  await page.getByRole('button', { name: 'Our racks and coolers' }).click();
  await page.getByText('Find the display that suits your store').waitFor();
});

test('a store that orders elsewhere finds in its activities how to sell more', async () => {
  await app.demo('store', { storeId: '500402', permissions: 'CE' });
  const page = await enter(app, 'Hana');
  await openScreen(page, views.sellMore);
  const sections = [
    'Your displays',
    'Best sellers near you',
    'Cooler shelves',
    'Ideas to sell more',
  ];
  for (const name of sections) {
    await page.getByRole('heading', { name, exact: true }).waitFor();
  }
  await checkAccess(page);
  await page.getByRole('button', { name: 'Top spot, top points' }).click();
  await page.getByText('Top spot, top points').waitFor({ state: 'hidden' });
  assert.equal(await getCurrentRoute(page), stepViews.firstPositionChallenge);
});

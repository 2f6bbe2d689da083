import assert from 'node:assert/strict';
import { views } from '../src/hooks/navigation/routes';
import { checkAccessibility } from './accessibility';
import { type RunningApp, startApp, test } from './app';
import { getCurrentRoute, openScreen } from './inside';
import { enter } from './people';

let app: RunningApp;
test.beforeAll(async () => {
  app = await startApp({ site: 'NewZealand' });
});
test.afterAll(() => app.close());

test('a user reads about the racks and coolers that the store can get', async () => {
  const page = await enter(app);
  await openScreen(page, views.racksAndCoolerCatalogueView);
  for (const name of ['Snack racks', 'Beverage racks']) await page.getByText(name).waitFor();
  await checkAccessibility(page);
  await page.getByRole('button', { name: 'Coolers' }).click();
  await page.getByText('Find the display that suits your store').waitFor({ state: 'hidden' });
  assert.equal(await getCurrentRoute(page), views.RacksAndCoolerDetailView);
});

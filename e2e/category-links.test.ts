import { categories } from '../backend/catalogue/categories';
import { type RunningApp, startApp, test } from './app';
import { openLink } from './inside';
import { holdNextStart, openLogin, signIn, tane } from './people';

let app: RunningApp;
test.beforeAll(async () => {
  app = await startApp({ site: 'Mexico' });
  await app.demo('flag', { name: 'enable-deeplink', value: true });
});
test.afterAll(() => app.close());

test('a link to a category opens it at the first sign-in and on a later start', async () => {
  const page = await openLogin(app);
  const beverages = `${categories.beverages.id}/catalogue`;
  await openLink(page, beverages);
  await signIn(page, tane);
  await page.getByRole('button', { name: 'Continuar' }).click();
  // With an empty basket, the category offers the store's usual order if it is already loaded.
  const category = page.getByRole('heading', { name: 'Bebidas' }).first();
  await category.waitFor();

  await holdNextStart(app, page);
  await page.reload();
  await page.getByTestId('main_splash_container').waitFor();
  await openLink(page, beverages);
  await app.demo('release');
  await category.waitFor();
});

import assert from 'node:assert/strict';
import type { Page } from '@playwright/test';
import { modalViews, stackViews, stepViews, views } from '../src/hooks/navigation/routes';
import { checkAccessibility } from './accessibility';
import { startApp, test } from './app';
import { getCurrentRoute, openScreen } from './inside';
import { enter, goBack } from './people';
import { getButton } from './shopping';
import { waitUntil } from './wait';

const opportunities = views.ActivitiesView;

/** Routes that open a nested screen, or the screen that replaces them. */
const openedScreens: Partial<Record<string, string>> = {
  [stackViews.homeTab]: views.home,
  [stackViews.activityTab]: opportunities,
  [stackViews.opportunitiesTab]: opportunities,
  [stackViews.rewardsTab]: views.AllRewards,
  [stackViews.orderTab]: views.NewProductCatalogView,
  [stackViews.basketTab]: views.basket,
  [views.splash]: views.home,
  [views.MainTab]: views.home,
  [views.OpportunitiesView]: opportunities,
  [views.activity]: opportunities,
  [views.activityView]: opportunities,
  [views.activitySellMoreLearnDetail]: opportunities,
  [views.sellMore]: views.TargetView,
  [views.sellMoreLearn]: opportunities,
  [views.games]: opportunities,
  [views.videos]: opportunities,
  [views.surveys]: opportunities,
  [views.order]: views.browseBrands,
  [views.productCatalogueView]: views.productCatalogue,
  [views.rewards]: views.offers,
  [views.rewardsCatalogue]: views.AllRewards,
  [views.target]: views.TargetView,
  [views.customerSupport]: views.activeRequestCustomerSupportTab,
};

/** Routes that are only opened by their parent screen. */
const supportTabs: string[] = [
  views.activeRequestCustomerSupportTab,
  views.closedRequestCustomerSupportTab,
];

const popups: string[] = Object.values(modalViews);

const waitForRoute = (page: Page, route: string, way: string) =>
  waitUntil(
    () => getCurrentRoute(page),
    (current) => current === route,
    (current) => `${way} opened ${current}`,
  );

test('every screen can be opened and has content', async () => {
  // More than a hundred screens: on a very busy machine they take longer than other tests may.
  test.slow();
  const app = await startApp();
  const page = await enter(app);
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(error.message));
  // An error that a boundary has caught is only logged, and its page has content too.
  page.on('console', (message) => {
    const isOwn = message.type() === 'error' && !message.text().startsWith('Failed to load');
    if (isOwn) errors.push(message.text());
  });
  const names = Object.values({ ...stackViews, ...views, ...stepViews, ...modalViews });
  for (const name of names.filter((one) => !supportTabs.includes(one))) {
    await openScreen(page, name);
    await waitForRoute(page, openedScreens[name] ?? name, name);
    // A pop-up gets its texts from the screen that opens it.
    if (popups.includes(name)) continue;
    const parts = page.getByRole('heading').or(page.getByRole('button'));
    await parts.filter({ visible: true }).first().waitFor();
    assert.deepEqual(errors, [], name);
    await checkAccessibility(page);
  }
  assert.deepEqual(errors, []);
});

test('the back button of the catalogue leaves it', async () => {
  const app = await startApp();
  const page = await enter(app);
  await openScreen(page, views.productCatalogueView);
  for (const route of [views.browseBrands, views.NewProductCatalogView]) {
    await goBack(page);
    await waitForRoute(page, route, 'back');
  }
});

test('the app can be loaded again when the code of a screen never arrives', async () => {
  const app = await startApp();
  const page = await enter(app);
  // No response, and no error either: the connection has broken without a word.
  await page.route(/FaqView/, () => {}, { times: 1 });
  await openScreen(page, views.faq);
  await page.getByText('We couldn’t load this.').waitFor();
  await checkAccessibility(page);
  await getButton(page, 'Try again').click();
  await page.getByText('Hi, Tane').waitFor();
  await openScreen(page, views.faq);
  await page.getByRole('heading', { name: 'Frequently asked questions' }).waitFor();
});

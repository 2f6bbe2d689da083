import assert from 'node:assert/strict';
import type { Page } from '@playwright/test';
import { checkAccessibility } from './accessibility';
import { type RunningApp, startApp, test } from './app';
import { closePoints, enter, openLogin, signIn, tane } from './people';
import { getButton, getCards, openBasket, total } from './shopping';

let app: RunningApp;
test.beforeAll(async () => {
  app = await startApp();
});
test.afterAll(() => app.close());

const promotion = '5 + 1 free';
const blocked = 'Your credit is on hold';
const discount = '5% off your first order';

interface StoreKind {
  name: string;
  changes?: object;
  /** The large buttons below the greeting. */
  actions: string[];
  hasPromotions: boolean;
  tabs: string;
  /** Headings above the links to the catalogue, in the new design. */
  headings: string[];
  isBlocked?: boolean;
}

const ordering = {
  actions: ['Order products', 'See your targets'],
  hasPromotions: true,
  tabs: 'Home Products Opportunities Rewards Basket',
  headings: ['Shop by brand', 'Shop by category'],
};
const kinds: StoreKind[] = [
  { name: 'a usual store', ...ordering },
  {
    name: 'a store that only collects points',
    changes: { permissions: 'CE' },
    actions: ['See your targets', 'See your products'],
    hasPromotions: false,
    tabs: 'Home Products Opportunities Activities Rewards',
    headings: ['Our brands', 'Our categories'],
  },
  {
    name: 'a store whose credit is blocked',
    changes: { creditBlock: 'yes' },
    ...ordering,
    isBlocked: true,
  },
];

const designs = [
  { design: 'classic', isNewDesign: false, news: 'Twelve new flavours' },
  { design: 'new', isNewDesign: true, news: 'Summer drinks are here' },
];

const isShown = async (page: Page, text: string) =>
  (await page.getByText(text, { exact: true }).count()) > 0;

for (const { design, isNewDesign, news } of designs) {
  test.describe(`in the ${design} design`, () => {
    const start = async (changes?: object) => {
      await app.demo('reset');
      await app.demo('flag', { name: 'enable-new-design', value: isNewDesign });
      if (changes) await app.demo('store', { storeId: '500340', ...changes });
    };

    for (const kind of kinds) {
      test(`${kind.name} finds what it can use`, async () => {
        await start(kind.changes);
        const page = await openLogin(app);
        await signIn(page, tane);
        if (kind.isBlocked) await page.getByText(blocked).waitFor();
        await closePoints(page);
        // The news are last, so all other sections are rendered by then.
        await page.getByText(news).first().waitFor();
        const actions = await page
          .getByTestId('quick_action_button_home_page')
          .getByRole('button')
          .evaluateAll((buttons) => buttons.map((button) => button.getAttribute('aria-label')));
        assert.deepEqual(actions, kind.actions);
        if (kind.hasPromotions) await page.getByText(promotion).first().waitFor();
        else assert.equal(await isShown(page, promotion), false);
        for (const heading of isNewDesign ? kind.headings : []) {
          await page.getByRole('heading', { name: heading }).waitFor();
        }
        if (!isNewDesign) assert.equal(await isShown(page, 'Shop by brand'), false);
        const tabs = await page.getByRole('tab').allInnerTexts();
        assert.equal(tabs.join(' '), kind.tabs);
        // The credit notice covers the header for a while.
        if (kind.isBlocked) await page.getByText(blocked).waitFor({ state: 'hidden' });
        else assert.equal(await isShown(page, blocked), false);
        await checkAccessibility(page);
        await page.context().close();
      });
    }

    test('a promotion opens, and its products can be added to the basket', async () => {
      await start();
      const page = await enter(app);
      await page.getByText(promotion).first().click();
      await page.getByRole('heading', { name: promotion }).waitFor();
      await checkAccessibility(page);
      await getButton(page, 'See products').click();
      const card = getCards(page).first();
      await card.getByText('Crunela').first().waitFor();
      await card.getByRole('button', { name: 'Add' }).click();
      await openBasket(page);
      await page.getByText('Crunela').filter({ visible: true }).first().waitFor();
      await total(page).waitFor();
      await page.context().close();
    });

    test("a new store's user is told about the points first, then about the discount", async () => {
      await start();
      const page = await openLogin(app);
      await signIn(page, '0211234567');
      await page.getByTestId('vw_store_option_500121').click();
      if (!isNewDesign) await page.getByTestId('btn_confirm_store').click();
      await page.getByText('You get 10 points for logging in!').waitFor();
      assert.equal(await page.getByText(discount).count(), 0);
      await page.getByTestId('vw_earn_login_ConfirmationModal_Popup_confirm').click();
      await page.getByText(discount).waitFor();
      await getButton(page, 'Close').click();
      await page.getByText(discount).waitFor({ state: 'hidden' });
      await page.getByText('Hi, Mia').waitFor();
      await page.context().close();
    });
  });
}

test('a user is notified of each completed task once', async () => {
  await app.demo('reset');
  const page = await enter(app, 'Hana');
  await page.getByText('Well done with “Chips by the till”.').waitFor();
  await checkAccessibility(page);
  await page.getByTestId('btn_modal_close').click();
  await page.getByText('Well done with “A full cooler”.').waitFor();
  const confirmation = page.waitForResponse(
    (response) => response.url().includes('executionUpdateNotifyUser') && response.ok(),
  );
  await getButton(page, 'See my points').click();
  await confirmation;
  await page.waitForFunction("appControls.getCurrentRoute() === 'PointsBreakdown'");
  const isLoaded = page.waitForResponse((response) => response.url().includes('storeexecution'));
  await page.reload();
  await isLoaded;
  await page.getByText('Hi, Hana').waitFor();
  await page.waitForTimeout(1_000);
  assert.equal(await page.getByText('Well done with').count(), 0);
});

test('in Mexico a promotion for one delivery route opens its own products', async () => {
  const mexico = await startApp({ site: 'Mexico' });
  const page = await openLogin(mexico);
  await signIn(page, tane);
  await getButton(page, 'Continuar').click();
  await page.getByText('Jugos Pomela 1 L').click();
  await getButton(page, 'Ver productos').click();
  await getCards(page).first().getByText('Pomela').waitFor();
});

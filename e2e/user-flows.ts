import type { Page } from '@playwright/test';
import { demoCode, demoPassword } from '../backend/accounts';
import { ORDER_MODE, OrderType } from '../src/constants';
import { views } from '../src/hooks/navigation/routes';
import type { ScreenName } from '../src/hooks/navigation/screen-params';
import type { Request, Step, UserFlow } from './faults';
import { openScreen } from './inside';
import { tickAll, typeName, typePassword } from './new-owner';
import { closePoints, field, signIn, tane, typeCode } from './people';
import * as bag from './reward-bag';
import { crisps, drinks, getButton, order, payOnAccount, total } from './shopping';

// The steps of each user flow, and how the backend's data is compared with the app.

const readCount = async (text: Promise<string>) => [(await text).replace(/\D/g, '')];

const goHome: Step = {
  fill: (page) => openScreen(page, views.home),
  end: (page) => page.getByText(/^Hi, /),
};

const next = (page: Page) => getButton(page, 'Next');

async function listOrders(request: Request, orderType: string = ORDER_MODE.ALL): Promise<string[]> {
  const { orders } = await request<{ orders: { orderNumber: string }[] }>(
    `/api/v2/order?orderType=${orderType}&limit=100`,
  );
  return orders.map(({ orderNumber }) => orderNumber);
}

/** Opens a screen and waits until it is loaded. */
const openAndWait = (route: ScreenName, end: Step['end']): UserFlow['steps'] => [
  goHome,
  { fill: (page) => openScreen(page, route), end },
];

/**
 * Every screen that loads data when it is opened, with content that is only there after loading.
 */
const screens: [route: ScreenName, content: string | RegExp][] = [
  [views.browseBrands, 'Soft drinks'],
  [views.easyOrders, 'Order again'],
  [views.orderHistory, 'See order'],
  [views.AllRewards, /^Solara Orange/],
  [views.yourRewardsView, /^Ordered on:/],
  [views.pointsBreakdown, 'Daily login'],
  [views.offers, 'Get offer'],
  [views.TargetView, 'Monthly target'],
  [views.ActivitiesView, 'Wheel of fortune'],
  [views.faq, 'Points and rewards'],
  [views.customerSupport, /^Opened on/],
  [views.customerService, 'A problem with an order'],
];

const signInSteps: UserFlow['steps'] = [
  { end: (page) => page.getByTestId('btn_login_text') },
  {
    async fill(page) {
      await page.getByTestId('btn_login_text').click();
      await field(page, 'txt_input_field_phone').fill(tane);
      await field(page, 'txt_login_field_password').fill(demoPassword);
    },
    press: (page) => page.getByTestId('btn_login'),
    end: (page) => page.getByText('Hi, Tane'),
  },
];

const newPassword = 'Another2027';

/** Sends the form with a new password until something is there that only appears after it. */
const savePassword = (end: Step['end']): Step => ({
  async fill(page) {
    await field(page, 'txt_new_password').fill(newPassword);
    await field(page, 'txt_confirm_password').fill(newPassword);
  },
  press: (page) => page.getByTestId('btn_save_password'),
  end,
});

export const userFlows = {
  'a look at every screen': {
    steps: screens.flatMap(([route, content]) =>
      openAndWait(route, (page) => page.getByText(content)),
    ),
  },
  'an order': {
    steps: [
      goHome,
      {
        fill: (page) => order(page, crisps, 5),
        press: (page) => getButton(page, 'Checkout'),
        end: (page) => page.getByRole('button', { name: /^Place order/ }),
      },
      {
        press: (page) => page.getByRole('button', { name: /^Place order/ }),
        end: (page) => page.getByRole('heading', { name: 'All done!' }),
      },
    ],
    countsOnlyNew: true,
    getSaved: (request) => listOrders(request),
    getShown: async (page) =>
      (await page.getByTestId('confirm_order_modal_order_id_text').innerText()).match(/\d+/g) ?? [],
  },
  'an order from one of two baskets': {
    steps: [
      {
        async fill(page) {
          await order(page, crisps, 5);
          await total(page).waitFor();
          await order(page, drinks, 9);
        },
        end: (page) => page.getByRole('heading', { name: 'Beverages' }),
      },
      { press: (page) => getButton(page, 'Review and order'), end: total },
      {
        press: (page) => getButton(page, 'Checkout'),
        end: (page) => page.getByRole('button', { name: /^Place order/ }),
      },
      {
        fill: payOnAccount,
        press: (page) => page.getByRole('button', { name: /^Place order/ }),
        end: (page) => page.getByRole('heading', { name: 'All done!' }),
      },
    ],
    countsOnlyNew: true,
    getSaved: (request) => listOrders(request),
  },
  'a reward for points and cash': {
    steps: [
      {
        fill: (page) => bag.fillBag(page, 'Counter display', 'Shopping baskets'),
        end: bag.orderButton,
      },
      {
        fill: bag.acceptTerms,
        press: bag.orderButton,
        end: (page) => bag.paymentPage(page).getByRole('button', { name: 'Pay' }),
      },
      {
        press: (page) => bag.paymentPage(page).getByRole('button', { name: 'Pay' }),
        end: (page) => page.getByText('Enjoy your reward!'),
      },
    ],
    countsOnlyNew: true,
    getSaved: (request) => listOrders(request, OrderType.REWARDS),
  },
  'past orders': {
    steps: openAndWait(views.orderHistory, (page) => page.getByTestId('txt_date')),
    getSaved: async (request) => {
      const { metadata } = await request<{ metadata: { totalItems: number } }>(
        `/api/v2/order?orderType=${ORDER_MODE.ONLINE}`,
      );
      return [String(metadata.totalItems)];
    },
    getShown: (page) =>
      readCount(
        page
          .getByTestId('product_display_count_priceorganisms_product_display_count_card_component')
          .innerText(),
      ),
  },
  'a sign-in': {
    steps: signInSteps,
    getSaved: async () => ['Corner Stop'],
    getShown: (page) => page.getByText('Corner Stop').filter({ visible: true }).allInnerTexts(),
  },
  'a new password': {
    steps: [
      ...signInSteps,
      {
        async fill(page) {
          await closePoints(page);
          await openScreen(page, views.changePassword);
          await field(page, 'txt_current_password').fill(demoPassword);
        },
        end: (page) => field(page, 'txt_new_password'),
      },
      savePassword((page) => page.getByText('Your password has been changed')),
    ],
  },
  'a new phone number': {
    steps: [
      ...signInSteps,
      {
        async fill(page) {
          await closePoints(page);
          await openScreen(page, views.phoneNumberUpdateView);
          await field(page, 'txt_mobile_verification').fill('0219998887');
          await page.getByTestId('vw_send_code_btn').click();
          await typeCode(page);
        },
        end: (page) => field(page, 'txt_new_password'),
      },
      savePassword((page) => page.getByRole('button', { name: 'Go to your account' })),
      {
        // Signs in with the new number and password.
        press: (page) => page.getByRole('button', { name: 'Go to your account' }),
        end: (page) => page.getByTestId('account_menu'),
      },
    ],
  },
  'a forgotten password': {
    steps: [
      {
        async fill(page) {
          await page.getByTestId('btn_login_text').click();
          await page.getByTestId('vw_forgot_password').getByRole('button').click();
          await field(page, 'txt_mobile_verification').fill(tane);
          await page.getByTestId('vw_send_code_btn').click();
          await typeCode(page);
        },
        end: (page) => field(page, 'txt_new_password'),
      },
      savePassword((page) => page.getByTestId('btn_go_to_login')),
      {
        async fill(page) {
          await page.getByTestId('btn_go_to_login').click();
          await signIn(page, tane, newPassword);
        },
        end: (page) => page.getByText('Hi, Tane'),
      },
    ],
  },
  'a registration': {
    steps: [
      {
        press: (page) => getButton(page, 'Register'),
        end: (page) => page.getByLabel('Tax number'),
      },
      {
        async fill(page) {
          await page.getByLabel('Tax number').fill('088155201');
          await page.getByLabel('Customer number').fill('500777');
        },
        press: next,
        end: (page) => page.getByLabel('Phone number'),
      },
      {
        fill: (page) => page.getByLabel('Phone number').fill('0215557777'),
        press: (page) => getButton(page, 'Confirm'),
        end: (page) => page.getByLabel('Code'),
      },
      {
        fill: (page) => page.getByLabel('Code').fill(demoCode),
        press: (page) => page.getByTestId('pop_verify_default__btn_verify'),
        end: (page) => page.getByLabel('First name'),
      },
      {
        async fill(page) {
          await typeName(page);
          await tickAll(page);
        },
        press: next,
        end: (page) => page.getByLabel('Password again'),
      },
      {
        fill: typePassword,
        press: (page) => getButton(page, 'Create account'),
        end: (page) => page.getByRole('radio', { name: 'Kowhai Corner' }),
      },
    ],
    getSaved: async (request) => {
      const { contact = [] } = await request<{ contact?: { storeName: string }[] }>(
        '/__demo/user/0215557777',
      );
      return contact.map(({ storeName }) => storeName);
    },
    async getShown(page) {
      const stores = ['Kowhai Corner', 'Kowhai Kiosk'];
      const counts = await Promise.all(
        stores.map((name) => page.getByRole('radio', { name }).count()),
      );
      return stores.filter((_, index) => counts[index] === 1);
    },
  },
} satisfies Record<string, UserFlow>;

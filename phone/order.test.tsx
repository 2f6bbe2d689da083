import { screen, within } from '@testing-library/react-native/pure';
import type { ReactTestInstance } from 'react-test-renderer';
import { views } from '#/hooks/navigation/routes';
import { NOTIFICATION_TYPE } from '#/hooks/notifications/kinds';
import { tapNotification } from '#/testing/outside-services';
import { rangeProducts } from '../backend/catalogue/range';
import { openPhone, press, type, waitForElement } from './phone';

const button = (name: string) => () => screen.queryAllByRole('button', { name });
const tab = (name: string | RegExp) => () => screen.queryAllByRole('tab', { name });
const byTestId = (testID: string) => () => screen.queryAllByTestId(testID);

const readText = (part: ReactTestInstance | string): string =>
  typeof part === 'string' ? part : part.children.map(readText).join('');

/** Reads an amount in hundredths of the currency. */
const readAmount = async (find: () => ReactTestInstance[]) =>
  Number(readText(await waitForElement(find)).replace(/\D/g, ''));

const crisps = rangeProducts.find(({ name }) => name === 'Crunela Ready Salted');

test('a user searches for a product, orders it and opens the order in the history', async () => {
  const phone = await openPhone({ site: 'NewZealand' });
  try {
    // The tabs are the same as in a browser.
    for (const name of ['Home', 'Products', 'Opportunities', 'Rewards', 'Basket']) {
      await waitForElement(tab(name));
    }
    expect(screen.getAllByRole('tab')).toHaveLength(5);

    await press(button('Search'));
    await type('txt_search_input', crisps?.name ?? '');
    const card = await waitForElement(byTestId(`vw_container_${crisps?.id}`));
    const onCard = (name: string) => () => within(card).queryAllByRole('button', { name });
    for (let cases = 1; cases < 5; cases += 1) {
      await press(onCard('Increase quantity'));
      await phone.settle();
    }
    await press(onCard('Add'));
    await press(tab(/Basket/));
    await press(button('Checkout'));
    await phone.settle();
    const amount = await readAmount(byTestId('cp_totalAmountText'));
    expect(amount).toBeGreaterThan(0);
    await press(button('Place order'));
    await press(button('Go to home'));
    await phone.settle();

    phone.controls.openScreen(views.orderHistory);
    // The newest order is the first one.
    expect(await readAmount(() => byTestId('txt_product_price')().slice(0, 1))).toBe(amount);
    await press(() => byTestId('btn_order_products')().slice(0, 1));
    await phone.settle();

    const extras = { type: NOTIFICATION_TYPE.OrderDelivered, messageId: 'N1' };
    await phone.reopen(() => tapNotification({ title: 'Your order is here', extras }));
    await waitForElement(() => screen.queryAllByText('Your order is here'));
    await press(button('Take a look'));
    await waitForElement(byTestId('btn_order_products'));
    await phone.settle();
    expect(phone.takeProblems()).toEqual([]);
  } finally {
    phone.close();
  }
});

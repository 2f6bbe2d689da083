import { screen, within } from '@testing-library/react-native/pure';
import type { ReactTestInstance } from 'react-test-renderer';
import { views } from '#/hooks/navigation/routes';
import { NOTIFICATION_TYPE } from '#/hooks/notifications/kinds';
import { tapNotification } from '#/testing/outside-services';
import { goods } from '../backend/catalogue/goods';
import { openPhone, press, see, type } from './phone';

const button = (name: string) => () => screen.queryAllByRole('button', { name });
const tab = (name: string | RegExp) => () => screen.queryAllByRole('tab', { name });
const marked = (testID: string) => () => screen.queryAllByTestId(testID);

const readText = (part: ReactTestInstance | string): string =>
  typeof part === 'string' ? part : part.children.map(readText).join('');

/** Reads an amount in hundredths of the currency. */
const readAmount = async (testID: string) =>
  Number(readText(await see(marked(testID))).replace(/\D/g, ''));

const crisps = goods.find(({ name }) => name === 'Crunela Ready Salted');

test('an order goes all its way, from the search to its page in the history', async () => {
  const phone = await openPhone({ site: 'NewZealand' });
  try {
    // A browser has the same tabs.
    for (const name of ['Home', 'Products', 'Opportunities', 'Rewards', 'Basket']) {
      await see(tab(name));
    }
    expect(screen.getAllByRole('tab')).toHaveLength(5);

    await press(button('Search'));
    await type('txt_search_input', crisps?.name ?? '');
    const card = await see(marked(`vw_container_${crisps?.id}`));
    const onCard = (name: string) => () => within(card).queryAllByRole('button', { name });
    for (let cases = 1; cases < 5; cases += 1) {
      await press(onCard('Increase quantity'));
      await phone.settle();
    }
    await press(onCard('Add'));
    await press(tab(/Basket/));
    await press(button('Checkout'));
    await phone.settle();
    const amount = await readAmount('cp_totalAmountText');
    expect(amount).toBeGreaterThan(0);
    await press(button('Place order'));
    await press(button('Go to home'));
    await phone.settle();

    phone.controls.openScreen(views.orderHistory);
    // The newest is the first.
    await press(() => marked('btn_order_products')().slice(0, 1));
    expect(await readAmount('txt_order_total')).toBe(amount);
    await phone.settle();

    const extras = { type: NOTIFICATION_TYPE.OrderDelivered, messageId: 'N1' };
    await phone.reopen(() => tapNotification({ title: 'Your order is here', extras }));
    await see(() => screen.queryAllByText('Your order is here'));
    await press(button('Take a look'));
    await see(marked('btn_order_products'));
    await phone.settle();
    expect(phone.takeFaults()).toEqual([]);
  } finally {
    phone.close();
  }
});

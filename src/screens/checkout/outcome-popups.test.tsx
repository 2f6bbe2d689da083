import { act, screen } from '@testing-library/react-native';
import {
  CONFIRM_ORDER_MODAL,
  eventBus,
  MAX_ORDER_LIMIT_MODAL,
  type OrderConfirmation,
} from '#/hooks/app/event-bus';
import type { OrderOutcome } from '#/hooks/basket/use-order';
import { renderHookInApp, renderInApp } from '#/testing/render';
import { ConfirmOrderModalContainer } from './ConfirmOrderModalContainer';
import { MaximumOrderLimitModalContainer } from './outcome-popups';
import { useOrderOutcome } from './use-order-outcome';

test.each([
  [500, 'You can order up to 500 a day'],
  [undefined, 'That’s more than you can order in a day'],
])('a daily limit of %s is shown in a complete sentence', async (limit, title) => {
  renderInApp(<MaximumOrderLimitModalContainer />);
  const message = { visible: true, internalMaximumOrderLimitPerDay: limit };
  act(() => eventBus.publish(MAX_ORDER_LIMIT_MODAL, message));
  expect(await screen.findByText(title)).toBeOnTheScreen();
});

test.each([
  ['on credit', 1],
  ['in cash', 0],
  ['by card', 0],
])('blocked credit delays an order (paid %s)', async (payment, warnings) => {
  const isPaidInCash = payment === 'in cash';
  const order = { orderCredit: { block: 'Y', limit: 1000 } };
  renderInApp(<ConfirmOrderModalContainer isStripeVisible={payment === 'by card'} />, { order });
  const payload = { orderId: '7', splitRule: null, isPaidInCash } as OrderConfirmation;
  act(() => eventBus.publish(CONFIRM_ORDER_MODAL, { visible: true, payload }));
  expect(await screen.findByText('All done!')).toBeOnTheScreen();
  expect(screen.queryAllByTestId('confirm_order_modal_credit_block_text')).toHaveLength(warnings);
});

test('an order whose response was lost keeps its payment by card', async () => {
  const { getState, result } = renderHookInApp(useOrderOutcome);
  renderInApp(<ConfirmOrderModalContainer isStripeVisible={false} />);
  const outcome = { success: true, estimatedPoints: 5, isPaidByCard: true } as OrderOutcome;
  act(() => result.current.confirm(getState(), outcome, {}));
  expect(await screen.findByText('We’ll charge your card when we deliver.')).toBeOnTheScreen();
});

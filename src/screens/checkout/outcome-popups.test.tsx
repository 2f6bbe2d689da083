import { act, screen } from '@testing-library/react-native';
import { eventBus, MAX_ORDER_LIMIT_MODAL } from '#/hooks/app/event-bus';
import { renderInApp } from '#/testing/render';
import { MaximumOrderLimitModalContainer } from './outcome-popups';

test.each([
  [500, 'You can order up to 500 a day'],
  [undefined, 'That’s more than you can order in a day'],
])('a daily limit of %s is told in a whole sentence', async (limit, title) => {
  renderInApp(<MaximumOrderLimitModalContainer />);
  const news = { visible: true, internalMaximumOrderLimitPerDay: limit };
  act(() => eventBus.publish(MAX_ORDER_LIMIT_MODAL, news));
  expect(await screen.findByText(title)).toBeOnTheScreen();
});

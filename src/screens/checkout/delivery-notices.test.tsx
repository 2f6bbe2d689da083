import { act, screen } from '@testing-library/react-native';
import { toastHost } from '#/hooks/ui/toast-host';
import { deliveryEstimateSuccess } from '#/state/order/actions';
import { renderInApp } from '#/testing/render';
import { createTestStore } from '#/testing/store';
import { DeliveryDateChange } from './delivery-notices';

test('only a date that changes in the open checkout is announced, not that of an earlier order', () => {
  const showToast = jest.spyOn(toastHost, 'show').mockReset();
  const createDelivery = (deliveryDate: string) => ({ internal: { deliveryDate } });
  const store = createTestStore({ order: { estimatedDeliveryDate: createDelivery('2026-12-22') } });
  renderInApp(<DeliveryDateChange isLoading />, store);
  const load = (day: string) =>
    act(() => {
      store.dispatch(deliveryEstimateSuccess({ deliveryDate: createDelivery(day) }));
    });
  load('2026-12-26');
  screen.rerender(<DeliveryDateChange isLoading={false} />);
  expect(showToast).not.toHaveBeenCalled();
  load('2026-12-29');
  expect(showToast).toHaveBeenCalledTimes(1);
});

import { act, waitFor } from '@testing-library/react-native';
import { AllOrdersAPI } from '#/api/endpoints/orders';
import { orderSuccess } from '#/state/order/actions';
import { renderHookInApp } from '#/testing/render';
import { useOneOrder } from './use-one-order';

test('an open order stays visible when another list replaces the one that it is from', async () => {
  const request = jest
    .spyOn(AllOrdersAPI, 'getOrder')
    .mockResolvedValue({ status: 200, data: { orders: [{ id: '70' }] }, request: { url: '' } });
  const { dispatch, result } = renderHookInApp(() => useOneOrder({ id: '70' }), {
    order: { allOrders: [{ id: '70' }] },
    store: { currentStore: { storeId: '1' } },
  });
  expect(request).not.toHaveBeenCalled();
  act(() => dispatch(orderSuccess({ orders: [{ id: '71' }] })));
  await waitFor(() => expect(result.current.order?.id).toBe('70'));
});

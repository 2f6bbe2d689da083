import { act, renderHook } from '@testing-library/react-native';
import { CLEAR_ALL_BASKET_MODAL, eventBus } from '#/hooks/app/event-bus';
import { useBasket } from './use-basket';

test('the basket asks before it is emptied, and closes the question when it unmounts', async () => {
  const { result, unmount } = await renderHook(useBasket);
  const tell = (visible?: boolean) =>
    act(async () =>
      eventBus.publish(CLEAR_ALL_BASKET_MODAL, visible === undefined ? undefined : { visible }),
    );
  await tell(true);
  expect(result.current.showClearAll).toBe(true);

  const modal = { openClearBasket: jest.fn(), closeClearBasket: jest.fn() };
  result.current.clearBasketModalRef.current = modal;
  await tell();
  expect([result.current.showClearAll, modal.closeClearBasket.mock.calls]).toEqual([false, [[]]]);
  await tell(true);
  expect(modal.openClearBasket).toHaveBeenCalledTimes(1);

  const product = { id: 1 };
  await act(async () => result.current.showRemoveProductPopup(product));
  expect(result.current).toMatchObject({ showRemoveProduct: true, showRemoveProductData: product });
  await act(async () => result.current.hideRemoveProductPopup());
  expect(result.current).toMatchObject({ showRemoveProduct: false, showRemoveProductData: null });
  await unmount();
  expect(eventBus.getState(CLEAR_ALL_BASKET_MODAL)).toEqual({ visible: false });
});

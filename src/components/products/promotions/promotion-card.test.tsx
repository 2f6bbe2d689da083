import { act, fireEvent, screen } from '@testing-library/react-native';
import { environment } from '#/api/environment';
import { PromoConditionType, PromotionType } from '#/constants';
import { renderInApp } from '#/testing/render';
import { createTestStore, type TestState } from '#/testing/store';
import { PromotionCardContent } from './PromotionCardContent';

const flavours = [1, 2].map((id) => ({ id, netPriceValue: 10, listPriceValue: 10 }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const press = (element: Parameters<typeof fireEvent.press>[0]) => {
  fireEvent.press(element);
  act(() => jest.runOnlyPendingTimers());
};

function show(products: number[]) {
  const type = PromotionType.BUYXGETY;
  const rule = {
    id: 'free',
    actions: [{ type, fields: [{ buy_qty: 5 }, { reward_qty: 1 }] }],
    conditions: [{ type: PromoConditionType.Product, products }],
  };
  const uid = `${environment.COUNTRY_IDENTIFIER}_Basket_ShowPromoBannerBasketBtn`;
  const store = createTestStore({
    global: { featureFlags: [{ uid, enable: 'true' }] },
    promotion: { promotionRules: { promotions: [rule] } },
    productCart: { extraData: { formattedProducts: flavours } },
  } as TestState);
  const promotion = { id: '1', promotionID: 'free', content: { en: 'Five of one, one free' } };
  renderInApp(<PromotionCardContent promotion={promotion} onPress={() => {}} />, store);
  press(screen.getByTestId('btn_add_promotion_free'));
  return () => store.getState().productCart.productsData.map(({ id, quantity }) => [id, quantity]);
}

test('one press adds all products of the promotion', () => {
  expect(show([1, 2])()).toEqual([
    [1, 5],
    [2, 5],
  ]);
});

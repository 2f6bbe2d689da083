import { act, fireEvent, screen } from '@testing-library/react-native';
import type { RefObject } from 'react';
import { AllOrdersAPI, OrderAPI } from '#/api/endpoints/orders';
import { RewardAPI } from '#/api/endpoints/rewards';
import { environment } from '#/api/environment';
import { CommonProvider } from '#/hooks/app/common-context';
import type { WebViewHandle, WebViewProps } from '#/platform/web-view/types';
import { rewardsRenewed } from '#/state/reward/reducer';
import { setCountry } from '#/testing/country';
import { renderInApp } from '#/testing/render';
import type { PartnerRewardOrder } from '../../partner-order';
import { PlaceRewardOrderView } from '../PlaceRewardOrderView';
import { PaymentGatewayView } from './PaymentGatewayView';
import { createWrapperPage } from './wrapper-page';

let mockPage: WebViewProps;
const mockCall = jest.fn();
jest.mock('#/platform/web-view', () => ({
  WebView: (props: WebViewProps) => {
    mockPage = props;
    const ref = props.ref as RefObject<WebViewHandle | null>;
    ref.current = { call: mockCall, post: jest.fn() };
    return null;
  },
}));

test('the page gets the order once, and each of its messages calls the right handler', () => {
  const order = { TREVALOOrderId: '7' } as PartnerRewardOrder;
  const onCompleteCheckout = jest.fn();
  const handleNavigation = jest.fn();
  const inputs = { getOrderPayload: () => order, onCompleteCheckout, handleNavigation };
  renderInApp(<PaymentGatewayView url="https://pay.example/" {...inputs} />);
  const say = (eventName: string, eventData?: unknown) =>
    act(() => mockPage.onMessage?.(JSON.stringify({ eventName, eventData })));

  say('onLoadIFrame');
  say('onLoadIFrame');
  expect(mockCall.mock.calls).toEqual([['initiateWebView', order]]);
  say('showPreliminaryInformationForm');
  expect(handleNavigation).toHaveBeenCalledWith(1, false);

  act(() => mockPage.onMessage?.('no message'));
  say('SUCCESS', { status: 'success' });
  expect(onCompleteCheckout).not.toHaveBeenCalled();
  const orderItems = [{ digitalCodes: ['A', 'B'] }, null, { digitalCodes: ['C'] }];
  say('Success', { status: 'SUCCESS', orderItems });
  say('success', { status: 'declined', orderItems });
  say('failure');
  expect(onCompleteCheckout.mock.calls).toMatchObject([
    [{ success: true, data: { Internal: [{ voucherCode: 'A,B,C' }] } }],
    [{ success: false, data: { status: 'declined' } }],
    [{ success: false, data: {} }],
  ]);
});

test('an address cannot inject code into the page, and only web addresses are allowed', () => {
  const page = createWrapperPage('https://pay.example/?a="></iframe><script>');
  expect(page).not.toContain('"></iframe><script>');
  expect(page).toContain('const siteOrigin = "https://pay.example"');
  expect(createWrapperPage('javascript:alert(1)')).toBe('');
});

test('the payment page asks for the amount that was ordered, also if the exchange rate changes meanwhile', async () => {
  setCountry('Turkey');
  const ok = <Data,>(data: Data) => ({ status: 200 as const, data, request: { url: '' } });
  const reward = { id: 1, rewardType: 'product', points: 500, inStock: true };
  const order = { id: 7, orderNumber: 'T7', items: [] };
  jest.spyOn(AllOrdersAPI, 'getOrder').mockResolvedValue(ok({ orders: [order] }));
  jest.spyOn(RewardAPI, 'getRewards').mockRejectedValue(new Error('offline'));
  const send = jest
    .spyOn(OrderAPI, 'submitOrder')
    .mockResolvedValue(ok({ Internal: [{ orderId: 7, orderNumber: 'T7' }] }) as never);
  const uid = `${environment.COUNTRY_IDENTIFIER}_YourRewards_TopUpPaymentURL`;
  const { dispatch } = renderInApp(
    <CommonProvider>
      <PlaceRewardOrderView />
    </CommonProvider>,
    {
      global: { featureFlags: [{ uid, enable: 'https://pay.example/' }] },
      store: { currentStore: { storeId: '1' } },
      user: { userRewardPoints: 300 },
      reward: { isPriced: true, pointsPerCurrencyUnit: 2 },
      rewardCart: { rewardsData: [{ id: 1, item: reward, quantity: 1 }] },
    },
  );
  for (const id of [1, 2]) fireEvent.press(screen.getByTestId(`reward_terms_${id}`));
  fireEvent.press(screen.getByTestId('place_reward_Order_Button'));
  await screen.findByTestId(/reward_payment/);
  act(() => dispatch(rewardsRenewed({ rewards: [], terms: { pointsPerCurrencyUnit: 3 } })));
  mockCall.mockClear();
  act(() => mockPage.onMessage?.(JSON.stringify({ eventName: 'onLoadIFrame' })));
  expect(send.mock.calls[0]?.[0].request[0]).toMatchObject({ topUpPaymentAmount: '400.00' });
  expect(mockCall.mock.calls[0]?.[1]).toMatchObject({ totalPosAmount: 400, conversionRate: 2 });
});

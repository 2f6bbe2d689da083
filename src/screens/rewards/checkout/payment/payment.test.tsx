import { act } from '@testing-library/react-native';
import type { RefObject } from 'react';
import type { WebViewHandle, WebViewProps } from '#/platform/web-view/types';
import { renderInApp } from '#/testing/render';
import type { PartnerRewardOrder } from '../../partner-order';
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

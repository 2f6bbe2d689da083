import { APITimeoutTime } from '#/constants';
import { randomUuid } from '#/platform/random';
import type { Closed } from '#/types/closed';
import type { CallConfig } from '../api-config';
import { requestExternalService } from '../external-services';
import { filledHeaders, type HttpRequest } from '../http';
import { getAppRegion } from '../write-back-message';
import { path } from './path';

export interface PaymentConfiguration {
  publishableKey?: string;
  /** The payment system, which is also sent with the order. */
  integrationType?: string;
}

export interface PaymentCustomer {
  clientSecret?: string;
  customerId?: string;
}

/**
 * Result of a payment. It has succeeded only with a `clientSecret`; a rejected one has error codes.
 */
export interface PaymentResult {
  clientSecret?: string;
  paymentId?: string;
  paymentMethodId?: string;
  authorizationDate?: string;
  cardLast4Digits?: string;
  cardBrand?: string;
  amount?: number;
  status?: string;
  originalDeclineErrorCode?: string;
  originalErrorCode?: string;
}

export interface PaymentCheckout {
  customerId: string;
  customerCode: string;
  totalAmount: number;
  paymentMethodType: 'card';
  /** Currency code in lower case. */
  currency: string;
  captureFunds: boolean;
  confirmationTokenId: string;
  incrementalAuthorizationIfAvailable: boolean;
}

let traceId: string | undefined;

/** Starts the trace of a new payment: all later requests to the gateway belong to it. */
export function startPaymentTrace(): void {
  traceId = randomUuid();
}

function send<Data, Body = never>(
  method: HttpRequest['method'],
  config: CallConfig,
  address: string,
  data?: Closed<Body>,
) {
  return requestExternalService<Data>(config, {
    method,
    baseURL: config.GPG_HOST ?? '',
    path: address,
    headers: filledHeaders({
      requestTraceId: traceId,
      country: getAppRegion(config.API_SITE_ID ?? ''),
    }),
    data,
    timeout: APITimeoutTime,
  });
}

export const StripeAPI = {
  config: (config: CallConfig, { applicationName }: { applicationName: string }) =>
    send<PaymentConfiguration>('get', config, path`payments/config?application=${applicationName}`),
  customer: (config: CallConfig, { data }: { data: { customerId: string } }) =>
    send<PaymentCustomer, typeof data>('post', config, 'payments/customer', data),
  checkout: (config: CallConfig, { data }: { data: PaymentCheckout }) =>
    send<PaymentResult, PaymentCheckout>('post', config, 'payments/checkout', data),
};

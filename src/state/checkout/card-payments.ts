import type { ApiConfig } from '#/api/api-config';
import { type PaymentCheckout, StripeAPI } from '#/api/endpoints/payments';
import { parseFailure } from '#/api/failures';
import type { ApiResponse } from '#/api/response';
import { responseStatus } from '#/constants';
import { isRecord } from '#/utils/records';
import type { AppThunk } from '../thunk';

/** A failed call has no field of a response, so whoever waits for one finds it missing. */
export type GatewayOutcome<Body> = Omit<Partial<Body>, 'status'> & {
  status?: string | number;
  error?: string;
  data?: { error_code?: string | number };
};

/** Asks the payment service. Never rejects. */
async function askGateway<Body>(
  ask: () => Promise<ApiResponse<Body>>,
): Promise<GatewayOutcome<Body>> {
  try {
    const answer = await ask();
    const outcome = answer.status === responseStatus.OK ? answer.data : answer;
    return (isRecord(outcome) ? outcome : {}) as GatewayOutcome<Body>;
  } catch (error) {
    const known = {
      status: responseStatus.BAD_REQUEST,
      error: parseFailure(error).message,
      ...(isRecord(error) && error),
    };
    return known as unknown as GatewayOutcome<Body>;
  }
}

type GatewayAction<Body> = AppThunk<Promise<GatewayOutcome<Body>>>;
type BodyOf<Call> = Call extends (...parameters: never[]) => Promise<ApiResponse<infer Body>>
  ? Body
  : never;

/** What the payment page needs to start. */
export const paymentConfigAction =
  (
    request: { applicationName: string },
    config: ApiConfig,
  ): GatewayAction<BodyOf<typeof StripeAPI.config>> =>
  () =>
    askGateway(() => StripeAPI.config(config, request));

/** The key to the cards that the user has saved. */
export const paymentCustomerAction =
  (
    request: { data: { customerId: string } },
    config: ApiConfig,
  ): GatewayAction<BodyOf<typeof StripeAPI.customer>> =>
  () =>
    askGateway(() => StripeAPI.customer(config, request));

/** Holds the amount on the card. Only an outcome with a `clientSecret` has done so. */
export const paymentCheckoutAction =
  (
    request: { data: PaymentCheckout },
    config: ApiConfig,
  ): GatewayAction<BodyOf<typeof StripeAPI.checkout>> =>
  () =>
    askGateway(() => StripeAPI.checkout(config, request));

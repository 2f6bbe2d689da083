import { parseFailure } from '#/api/failures';
import { InstrumentationKeys } from '#/constants';
import { customData, setUserData, setUserVarsFS } from '#/hooks/app/monitoring';
import type { CheckoutResult } from '#/state/checkout/checkout';
import type { RewardCheckoutResult } from '#/state/checkout/reward-checkout';
import type { RecordId } from '#/types/common';
import type { StoreRecord } from '#/types/stores';

// Reports orders to monitoring and session replay, so that support can check what a store says.

function readFailureText(error: unknown): string {
  return typeof error === 'string' ? error : (parseFailure(error).message ?? '');
}

export function recordOrder(
  { msg, internalOrderIds = '', externalOrderIds = '' }: CheckoutResult,
  store: StoreRecord | undefined,
  splitRuleId: RecordId | undefined,
): void {
  const [internalOrder = '', internalOrderSecondary = ''] = internalOrderIds.split(',');
  const [externalOrder = '', externalOrderSecondary = ''] = externalOrderIds.split(',');
  setUserData(InstrumentationKeys.PlaceOrderText, msg);
  setUserData(InstrumentationKeys.InternalOrder, internalOrder);
  setUserData(InstrumentationKeys.InternalOrderSecondary, internalOrderSecondary);
  setUserData(InstrumentationKeys.ExternalOrder, externalOrder);
  setUserData(InstrumentationKeys.ExternalOrderSecondary, externalOrderSecondary);

  const { location, postalCode } = store ?? {};
  const locationIds = location
    ?.map(({ accountCode, locationId, locationType }) =>
      [locationId, locationType, accountCode].join('_'),
    )
    .join(',');
  setUserData(customData.SplitRuleId, splitRuleId);
  setUserData(customData.PostalCode, postalCode);
  setUserData(customData.LocationIds, locationIds);
  setUserVarsFS({
    placeOrderText: msg,
    internalOrder,
    internalOrderSecondary,
    externalOrder,
    externalOrderSecondary,
    splitRuleId,
    postalCode,
    locationIds,
  });
}

export function recordFailedOrder(error: unknown): void {
  const text = readFailureText(error);
  setUserData(InstrumentationKeys.PlaceOrderText, text);
  setUserData(InstrumentationKeys.InternalOrder, text);
  setUserData(InstrumentationKeys.ExternalOrder, text);
  setUserVarsFS({ placeOrderText: text, internalOrder: text, externalOrder: text });
}

export function recordRewardOrder({ success, msg, data }: RewardCheckoutResult): void {
  const orderId = 'Internal' in data ? data.Internal?.[0]?.orderId : undefined;
  const rewardInternalOrder = success ? orderId : msg;
  setUserData(InstrumentationKeys.PlaceRewardOrder, msg);
  setUserData(InstrumentationKeys.RewardInternalOrder, rewardInternalOrder);
  setUserVarsFS({ placeRewardOrder: msg, rewardInternalOrder });
}

export function recordFailedRewardOrder(error: unknown): void {
  const text = readFailureText(error);
  setUserData(InstrumentationKeys.PlaceRewardOrder, text);
  setUserVarsFS({ placeOrderText: text });
}

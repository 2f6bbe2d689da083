import { growthBookFeatureFlags as flags, TypeOfCustomer } from '#/constants';
import { useFeatureFlagHook, useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useAppSelector } from '#/state/hooks';
import { selectCurrentStore } from '#/state/selectors';

/** Returns true if the store can pay for an order by card in the app. */
export function useHasCardPayment(): boolean {
  const { isOn } = useGBFeatureFlagHook();
  const { Checkout_DigitalPaymentEnableForCreditCustomer: isForCredit } = useFeatureFlagHook();
  // Stores that pay cash in Poland have another term, so the setting for credit applies to them.
  const paysCash = useAppSelector(
    (state) => selectCurrentStore(state)?.paymentsTermCode === TypeOfCustomer.CASH,
  );
  return paysCash ? isOn(flags.ENABLE_DIGITAL_PAYMENTS) : Boolean(isForCredit);
}

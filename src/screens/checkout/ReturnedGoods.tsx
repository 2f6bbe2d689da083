import { YourDeposits } from '#/components/products/deposits/YourDeposits';
import { useFeatureFlagHook, useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import type { ProductSettings } from '#/hooks/catalogue/use-product-settings';
import { useAppSelector } from '#/state/hooks';
import { selectCurrentStore } from '#/state/selectors';

/** The containers that the store returns with this order. */
export function DepositsContainer({ config }: { config: ProductSettings }) {
  const { Basket_Deposits: hasDeposits } = useFeatureFlagHook();
  const { showDepositFeeAndReturn } = useLocalFeatureFlag();
  const deposits = useAppSelector(({ productCart }) => productCart.depositData);
  // Where the store gets no money for containers, there is no amount to show.
  const isCharged = useAppSelector(({ productCart }) => {
    const summary = productCart.foodSummaryDataValue?.checkoutSummary;
    return Boolean(summary?.depositTotal || summary?.returnDepositTotal);
  });
  if (!hasDeposits || !showDepositFeeAndReturn || !isCharged || !deposits?.length) return null;
  return <YourDeposits deposits={deposits} config={config} isCheckout testID="cp_your_deposits1" />;
}

/** The products that the store returns with this order. */
export function ReturnsContainer({ config }: { config: ProductSettings }) {
  const isAllowed = useAppSelector((state) => selectCurrentStore(state)?.returnAllowed);
  const lines = useAppSelector(({ productCart }) => productCart.returnableProducts.cartproducts);
  if (!isAllowed || lines.length === 0) return null;
  return (
    <YourDeposits
      deposits={lines}
      config={config}
      isProductReturn
      isCheckout
      testID="cp_your_returns"
    />
  );
}

import type { ProductSettings } from '#/hooks/catalogue/use-product-settings';
import { useAppSelector } from '#/state/hooks';
import { PlaceOrderSection } from '../PlaceOrderSection';
import type { HandlePlaceOrder } from '../records';

interface SplitOrderProductsProps {
  config: ProductSettings;
  placeOrderDisabled: boolean;
  handlePlaceOrder: HandlePlaceOrder;
}

export function SplitOrderProducts({
  placeOrderDisabled,
  handlePlaceOrder,
}: SplitOrderProductsProps) {
  const finalAmount = useAppSelector(
    ({ productCart }) => productCart.summaryDataValues?.checkoutSummary.finalAmount,
  );
  return (
    <PlaceOrderSection
      finalAmount={finalAmount}
      placeOrderDisabled={placeOrderDisabled}
      onPlaceOrderClick={() => handlePlaceOrder()}
    />
  );
}

import { lazyComponent } from '#/components/layout/lazy-component';
import { useAppSelector } from '#/state/hooks';

const CreditBlock = lazyComponent(async () => (await import('./CreditBlock')).CreditBlock);

/**
 * Shows the messages of `CreditBlock` once the store's products can be ordered. Renders nothing
 * itself.
 */
export function CreditBlockWrapper() {
  const isReady = useAppSelector((state) => state.productCart.dataLoaded.formattedProductsLoaded);
  return isReady && <CreditBlock />;
}

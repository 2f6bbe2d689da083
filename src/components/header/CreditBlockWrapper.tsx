import { late } from '#/components/pages/late';
import { useAppSelector } from '#/state/hooks';

const CreditBlock = late(async () => (await import('./CreditBlock')).CreditBlock);

/** Tells about blocks as soon as the store's products can be ordered. Draws nothing. */
export function CreditBlockWrapper() {
  const isReady = useAppSelector((state) => state.productCart.dataLoaded.formattedProductsLoaded);
  return isReady && <CreditBlock />;
}

import type { ReactNode } from 'react';
import { LoadFailure } from '#/components/pages/LoadFailure';
import { useProduct } from '#/hooks/catalogue/use-product';
import { useAppSelector } from '#/state/hooks';

/** What an empty list says is true only with a catalogue; without one it can be asked for again. */
export function CatalogueNeeded({ children }: { children: ReactNode }) {
  const { loadCatalogue } = useProduct();
  const hasCatalogue = useAppSelector(
    (state) => !!state.productCart.extraData.formattedProducts?.length,
  );
  if (hasCatalogue) return children;
  return <LoadFailure onRetry={() => void loadCatalogue()} />;
}

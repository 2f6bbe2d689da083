import type { ReactNode } from 'react';
import { LoadFailure } from '#/components/feedback/LoadFailure';
import { useProduct } from '#/hooks/catalogue/use-product';
import { useAppSelector } from '#/state/hooks';
import { selectHasCatalogue } from '#/state/selectors';

/** What an empty list says is true only with a catalogue; without one it can be asked for again. */
export function CatalogueNeeded({ children }: { children: ReactNode }) {
  const { loadCatalogue } = useProduct();
  const hasCatalogue = useAppSelector(selectHasCatalogue);
  if (hasCatalogue) return children;
  return <LoadFailure onRetry={() => void loadCatalogue()} />;
}

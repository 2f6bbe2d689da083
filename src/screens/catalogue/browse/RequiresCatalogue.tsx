import type { ReactNode } from 'react';
import { LoadFailure } from '#/components/feedback/LoadFailure';
import { useProduct } from '#/hooks/catalogue/use-product';
import { useAppSelector } from '#/state/hooks';
import { selectHasCatalogue } from '#/state/selectors';

/**
 * Renders its children only with a catalogue, otherwise a retry button. Without a catalogue the
 * message for an empty list would be wrong.
 */
export function RequiresCatalogue({ children }: { children: ReactNode }) {
  const { loadCatalogue } = useProduct();
  const hasCatalogue = useAppSelector(selectHasCatalogue);
  if (hasCatalogue) return children;
  return <LoadFailure onRetry={() => void loadCatalogue()} />;
}

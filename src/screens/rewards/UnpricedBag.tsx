import { LoadFailure } from '#/components/feedback/LoadFailure';
import { ListLoader } from '#/components/feedback/waiting';
import { useRequest } from '#/hooks/ui/use-request';
import { useBagCheck } from './use-bag-check';

/**
 * Replaces a bag whose prices are from another day, and loads today's. Outdated prices can't be
 * used: the store would pay for missing points at the wrong rate.
 */
export function UnpricedBag() {
  const { hasFailed, retry } = useRequest(useBagCheck());
  return hasFailed ? <LoadFailure onRetry={retry} /> : <ListLoader />;
}

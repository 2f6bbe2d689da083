import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { checkBagAction } from '#/state/reward/loading';

/**
 * Returns a function that loads the current prices of the rewards in the bag, unless they are
 * ordered already.
 */
export function useBagCheck() {
  const { dispatchApi } = useReduxApi();
  const { useRewardsBFF } = useGBFeatureFlagHook();
  return () => dispatchApi(checkBagAction, { useRewardsBFF });
}

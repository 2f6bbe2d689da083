import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useAppSelector } from '#/state/hooks';
import { isCreditBlocked } from '#/utils/credit/credit';

/** Returns true if the store's credit is blocked in a country that says so beside the rewards. */
export function useCreditHold(): boolean {
  const { showRewardsOnHold } = useLocalFeatureFlag();
  const isBlocked = useAppSelector(({ order }) => isCreditBlocked(order.orderCredit));
  return showRewardsOnHold && isBlocked;
}

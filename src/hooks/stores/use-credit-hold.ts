import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useAppSelector } from '#/state/hooks';
import { isCreditBlocked } from '#/utils/credit/credit';

/** In some countries a store whose credit is blocked gets no rewards until it has paid. */
export function useCreditHold(): boolean {
  const { showRewardsOnHold } = useLocalFeatureFlag();
  const isBlocked = useAppSelector(({ order }) => isCreditBlocked(order.orderCredit));
  return showRewardsOnHold && isBlocked;
}

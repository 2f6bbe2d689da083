import { CREDIT_BLOCK_Y } from '#/constants';
import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useAppSelector } from '#/state/hooks';

/** In some countries a store whose credit is blocked gets no rewards until it has paid. */
export function useCreditHold(): boolean {
  const { showRewardsOnHold } = useLocalFeatureFlag();
  const isBlocked = useAppSelector(
    ({ order }) => order.orderCredit?.block?.toUpperCase() === CREDIT_BLOCK_Y,
  );
  return showRewardsOnHold && isBlocked;
}

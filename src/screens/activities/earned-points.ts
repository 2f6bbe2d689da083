import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useCurrencyFormatter } from '#/hooks/app/use-currency-formatter';
import { useAppStore } from '#/state/hooks';
import { isLoaded } from '#/state/loads/reducer';
import { selectStoreId } from '#/state/selectors';
import { getRewardPointsAction } from '#/state/user/points';
import { toNumber } from '#/utils/decimals';
import { getMessageFromTemplate } from '#/utils/texts';

/** Servers may send fractions of points, which the balance doesn't show. */
export const readPoints = (points: unknown) => Math.floor(toNumber(points));

/**
 * Returns a function that loads the balance after points were earned. It resolves to undefined
 * after an error.
 */
export function useNewBalance() {
  const store = useAppStore();
  const { dispatchApi } = useReduxApi();
  const { useRewardsBFF } = useGBFeatureFlagHook();
  return async (): Promise<number | undefined> => {
    const storeId = selectStoreId(store.getState()) ?? '';
    await dispatchApi(getRewardPointsAction, { storeId, useRewardsBFF });
    const state = store.getState();
    return isLoaded(state, 'points') ? readPoints(state.user.userRewardPoints) : undefined;
  };
}

/**
 * Returns a function that fills points into a text, or returns undefined if the points are unknown.
 */
export function usePointsText() {
  const { pointFormat } = useCurrencyFormatter();
  return (template: string, points?: number) =>
    points === undefined
      ? undefined
      : getMessageFromTemplate(template, { points: pointFormat(points) });
}

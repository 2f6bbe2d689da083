import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useCurrencyFormatter } from '#/hooks/app/use-currency-formatter';
import { useAppStore } from '#/state/hooks';
import { isLoaded } from '#/state/loads/reducer';
import { selectStoreId } from '#/state/selectors';
import { getRewardPointsAction } from '#/state/user/points';
import { toNumber } from '#/utils/decimals';
import { getMessageFromTemplate } from '#/utils/texts';

export const readPoints = (points: unknown) => Math.floor(toNumber(points));

/** Asks for the balance after points were earned; nothing comes back when it isn't known. */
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

/** Fills points into a text; there is none about points that nobody knows. */
export function usePointsText() {
  const { pointFormat } = useCurrencyFormatter();
  return (template: string, points?: number) =>
    points === undefined
      ? undefined
      : getMessageFromTemplate(template, { points: pointFormat(points) });
}

import { getRemoteFlags } from '#/api/remote-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { usePromotion } from '#/hooks/catalogue/use-promotion';
import { useAppStore } from '#/state/hooks';
import {
  EvaluateCartAPIAction,
  type EvaluationResult,
  updatePersistedCartAction,
} from '#/state/product-cart/server-carts';
import { selectBasketRoute } from '#/state/selectors';
import type { RecordId } from '#/types/common';
import type { CategoryConfigurationRecord } from '#/types/products';
import { endPromotionsAction } from './end-promotions';

type RebuildRequest = Parameters<typeof updatePersistedCartAction>[0];

/** Evaluates a category's cart on the server, and rebuilds carts from stored orders. */
export function useEvaluateCart() {
  const store = useAppStore();
  const { dispatch, dispatchApi } = useReduxApi();
  const { handleSetAllActivePromotions } = usePromotion();

  const endPromotions = (ids: readonly RecordId[]) => {
    const rules = dispatch(endPromotionsAction(ids));
    const { global, promotion } = store.getState();
    const { bffPromotionContent } = promotion;
    handleSetAllActivePromotions(rules, global.contentDataWithToken, bffPromotionContent);
  };

  return {
    /**
     * Evaluates the cart of a category on the server; without a route type the one that is shown.
     * Returns undefined if that fails.
     */
    evaluateCart: async (routeTypeId?: RecordId): Promise<EvaluationResult | undefined> => {
      const state = store.getState();
      const category = routeTypeId ?? selectBasketRoute(state);
      const { disablePersistCartAPI, isBffMultipleCartPersist } = getRemoteFlags();
      const result = await dispatchApi(EvaluateCartAPIAction, {
        ...state.productCart.persistedCartData[category ?? ''],
        storeId: state.store.currentStore?.storeId,
        isBffMultipleCartPersist,
        disablePersistCartAPI,
      });
      if (result?.isPromotionUpdated) endPromotions(result.removedPromotionIds);
      return result;
    },

    /** Adds lines to the cart of their category, and shows it. */
    updatePersistedCart: (request: RebuildRequest): Promise<void> => {
      const { isBffMultipleCartPersist, isNewDesignEnabled } = getRemoteFlags();
      return dispatch(
        updatePersistedCartAction({
          usePreviousCart: true,
          ...request,
          isBffMultipleCartPersist,
          isNewDesignEnabled,
        }),
      );
    },
  };
}

/**
 * Returns strings that only change if the categories or lines do. Use them as effect dependencies
 * instead of the lists, which may be new arrays with the same content. Not used by the app.
 */
export function useCategoriesBasketDependencies(
  categories: readonly Pick<CategoryConfigurationRecord, 'routeTypeId'>[] | null | undefined,
  lines: readonly { id: RecordId; quantity: number }[] | null | undefined,
) {
  return {
    categoriesHash: (categories ?? []).map(({ routeTypeId }) => routeTypeId).join(','),
    basketHash: (lines ?? []).map(({ id, quantity }) => `${id}-${quantity}`).join(','),
    categoriesLength: categories?.length ?? 0,
    basketLength: lines?.length ?? 0,
  };
}

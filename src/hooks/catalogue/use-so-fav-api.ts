import { useEffect, useEffectEvent } from 'react';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { EVENT_CONSTANTS, eventBus } from '#/hooks/app/event-bus';
import { useSuggestedOrderManager } from '#/hooks/basket/use-suggested-order';
import { useStoreLoads } from '#/hooks/stores/use-store-loads';
import { useAppSelector, useAppStore } from '#/state/hooks';
import { isLoadedOrLoading } from '#/state/loads/reducer';
import { getFavouriteProductsAction } from '#/state/product/favourites-and-returns';
import type { RootState } from '#/state/root-state';
import { placesOrders } from '#/utils/stores';

/** Returns true if the store has no suggestions, and the catalogue contained no favourites. */
function lacksFavourites({ product, productCart, store }: RootState): boolean {
  const isOrdering = placesOrders(store.currentStore?.permissions);
  return (
    isOrdering &&
    productCart.extraData.suggestedOrder?.length === 0 &&
    product.allSuggestedRecommendations.length === 0 &&
    product.favouriteProductsIds.length === 0
  );
}

/** Loads the suggested order, and the favourites of a store that has none. */
export function useSOFavApi(loadsData: boolean): boolean {
  const store = useAppStore();
  const { dispatchApi } = useReduxApi();
  const { isPending } = useSuggestedOrderManager(loadsData);
  const load = () => dispatchApi(getFavouriteProductsAction, {});
  const isEnabled = useAppSelector((state) => !isPending && lacksFavourites(state));
  useStoreLoads({ favourites: { isEnabled, load } });
  const refresh = useEffectEvent((isRequested = false) => {
    const state = store.getState();
    if (isRequested && lacksFavourites(state) && !isLoadedOrLoading(state, 'favourites'))
      void load();
  });
  useEffect(
    () =>
      eventBus.subscribe(EVENT_CONSTANTS.REFRESH_FAVORITE, (message) => refresh(message?.refresh)),
    [],
  );
  return isPending;
}

import { useState } from 'react';
import { ExpressOrderPopUpType, ProductsType } from '#/constants';
import type { SuggestedOrderLine } from '#/domain/pricing/types';
import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { getBasketRoute, pickAddable } from '#/hooks/basket/basket-lines';
import { useAddAll, useAddable } from '#/hooks/basket/use-add-all';
import { sessionReplay } from '#/platform/session-replay';
import { useAppSelector, useAppStore } from '#/state/hooks';
import { updateCartType } from '#/state/product-cart/actions';
import { changeCart, processSuggestedOrderCartAction } from '#/state/product-cart/changes';
import { handleSuggestedOrderData } from '#/state/product-cart/suggested-order';
import { selectCatalogue, selectCurrentStore, selectSuggestedOrder } from '#/state/selectors';

export type ProductKind = typeof ProductsType.SNACKS | typeof ProductsType.BEVERAGES;

const allKinds: ProductKind[] = [ProductsType.SNACKS, ProductsType.BEVERAGES];

/** The kinds of products that have a suggested order. Only in Turkey each kind has one of its own. */
function useSuggestedKinds(): ProductKind[] {
  const { isTurkey } = useLocalFeatureFlag();
  const ownKind = useAppSelector(selectCurrentStore)?.userCategoryType?.toLowerCase();
  const products = useAppSelector(selectCatalogue);
  const recommendations = useAppSelector((state) => state.product.allSuggestedRecommendations);
  const isSuggested = (kind?: ProductKind) =>
    handleSuggestedOrderData(recommendations, products, {}, kind).soProducts.length > 0;
  const ownKinds = allKinds.filter((kind) => kind === ownKind);
  const kinds = ownKinds.length > 0 ? ownKinds : allKinds;
  if (isTurkey) return kinds.filter(isSuggested);
  return isSuggested() ? kinds.slice(0, 1) : [];
}

/** Puts the suggested order of one kind of products into the basket, with the questions before it. */
export function useSuggestedOrderSelection() {
  const store = useAppStore();
  const { dispatch } = useReduxApi();
  const { isTurkey } = useLocalFeatureFlag();
  const addAll = useAddAll();
  /** The kind that the open pop-up speaks of. */
  const [chosenKind, setChosenKind] = useState<ProductKind>(ProductsType.SNACKS);
  const { totalQuantity, finalAmount } = useAddable(useAppSelector(selectSuggestedOrder));

  const takeLines = (kind: ProductKind): readonly SuggestedOrderLine[] => {
    const isBeverage = kind === ProductsType.BEVERAGES;
    const { soProcessed, soProcessedBev } = store.getState().productCart.dataLoaded;
    const isOfKind = isTurkey && isBeverage ? soProcessedBev : soProcessed;
    if (!isOfKind) dispatch(processSuggestedOrderCartAction({ isBeverage }));
    dispatch(changeCart(updateCartType, { cartType: kind }));
    const state = store.getState();
    return pickAddable(selectSuggestedOrder(state), getBasketRoute(state));
  };

  const add = async (kind: ProductKind, newOrder = false) => {
    const options = { newOrder, enableSort: true, isSoProductsAlreadyInBasket: true };
    await addAll.addLines(takeLines(kind), options);
    addAll.showPopup('added');
  };

  return {
    kinds: useSuggestedKinds(),
    onSelect: (kind: ProductKind) =>
      addAll.answer(undefined, () => {
        sessionReplay.event('express_order', {});
        setChosenKind(kind);
        const lines = takeLines(kind);
        if (addAll.isOfOtherCategory(lines)) addAll.showPopup('otherCategory');
        else if (addAll.isInBasket(lines)) addAll.showPopup('again');
        else return add(kind);
      }),

    isOtherCategoryAsked: addAll.popup === 'otherCategory',
    onStartNewOrder: () =>
      addAll.answer('otherCategory', () => {
        addAll.hidePopup();
        return add(chosenKind, true);
      }),

    isPopupVisible: addAll.popup === 'added' || addAll.popup === 'again',
    popupType:
      addAll.popup === 'again'
        ? ExpressOrderPopUpType.RepeatExpressOrder
        : ExpressOrderPopUpType.ExpressOrder,
    totalQuantity,
    finalAmount,
    onMainPress: () => {
      if (addAll.popup === 'added') addAll.goToBasket();
      else addAll.answer('again', () => add(chosenKind));
    },
    onGoToBasket: addAll.goToBasket,
    hidePopup: addAll.hidePopup,
  };
}

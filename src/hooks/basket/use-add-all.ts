import { useRef, useState } from 'react';
import { environment } from '#/api/environment';
import { getRemoteFlags } from '#/api/remote-flags';
import { getFinalAmount } from '#/domain/pricing/cart/suggested-total';
import { getCountryFlags } from '#/domain/pricing/country-flags';
import { indexBy, isSameId } from '#/domain/pricing/look-ups';
import { getTotalQuantity } from '#/domain/pricing/quantities';
import type { SuggestedOrderLine } from '#/domain/pricing/types';
import { useAllProducts } from '#/hooks/catalogue/use-all-products';
import { useSubmission } from '#/hooks/forms/use-submission';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useAppSelector, useAppStore } from '#/state/hooks';
import type { OrderedLine } from '#/state/product-cart/types';
import { invokeAsync } from '#/utils/deferred';
import { groupByKeyName } from '#/utils/lists';
import { getBasketLines, getBasketRoute, pickAddable } from './basket-lines';
import { useEvaluateCart } from './use-evaluate-cart';
import { useProductCounter } from './use-product-counter';

/**
 * `added`: the lines are in the basket. `again`: they were before, should they come once more?
 * `otherCategory`: the basket would have to go for them.
 */
export type AddAllPopup = 'added' | 'again' | 'otherCategory';

interface Addition {
  /** The lines take the place of the basket. */
  newOrder?: boolean;
  enableSort?: boolean;
  isSoProductsAlreadyInBasket?: boolean;
}

/** What of a list can come into the basket in one step, and what it costs there. */
export function useAddable(list: readonly SuggestedOrderLine[]) {
  const extraData = useAppSelector((state) => state.productCart.extraData);
  const lines = pickAddable(
    list.filter(({ quantity }) => quantity > 0),
    useAppSelector(getBasketRoute),
  );
  return {
    lines,
    totalQuantity: getTotalQuantity({ suggestedProducts: lines }),
    finalAmount: getFinalAmount({ suggestedProducts: lines, extraData }),
  };
}

/** Puts all lines of an order into the basket, and keeps the pop-up that belongs to it. */
export function useAddAll() {
  const store = useAppStore();
  const { RedirectToView } = useNavigate();
  const browse = useAllProducts();
  const { addPreviousOrderToCart } = useProductCounter();
  const { updatePersistedCart } = useEvaluateCart();
  const [popup, setPopup] = useState<AddAllPopup>();
  const shown = useRef<AddAllPopup>(undefined);

  const { submit } = useSubmission(async (work: () => unknown) => work());

  const showPopup = (next: AddAllPopup | undefined) => {
    shown.current = next;
    setPopup(next);
  };
  const hidePopup = () => showPopup(undefined);

  return {
    popup,
    showPopup,
    hidePopup,

    /**
     * Does what a press asks for, if this pop-up, or none, is open still. A slow phone takes a
     * second press before it has rendered what the first one has changed, and all would be added
     * twice.
     */
    answer: (expected: AddAllPopup | undefined, work: () => unknown): void => {
      if (shown.current === expected) void submit(work);
    },

    /** Whether the basket holds another category than these lines, where an order can have only one. */
    isOfOtherCategory: ([first]: readonly SuggestedOrderLine[]): boolean => {
      // Where each category has a basket of its own, those of other categories are not in the way.
      if (!first || getRemoteFlags().isBffMultipleCartPersist) return false;
      const { categoryType, routeTypeId } = first.product;
      const state = store.getState();
      const { cartType } = state.productCart;
      const route = getBasketRoute(state);
      const { categorySwitchOnAddCart, isShowSameCategoryPopup } = getCountryFlags(
        environment.API_SITE_ID,
      );
      const isOtherRoute = route !== undefined && !isSameId(routeTypeId, route);
      const isOtherType =
        categoryType && cartType && categoryType.toLowerCase() !== cartType.toLowerCase();
      return Boolean(
        (categorySwitchOnAddCart && isOtherRoute) || (isShowSameCategoryPopup && isOtherType),
      );
    },

    /**
     * Whether the basket holds the suggested order, whichever way it came there: added in one step and
     * not taken out since, or line by line.
     */
    isInBasket: (lines: readonly SuggestedOrderLine[]): boolean => {
      const state = store.getState();
      const held = indexBy(getBasketLines(state), 'id');
      const isHeld = ({ id, quantity }: SuggestedOrderLine) =>
        (held.get(id)?.quantity ?? 0) >= quantity;
      if (lines.length > 0 && lines.every(isHeld)) return true;
      return state.productCart.isSoProductsAlreadyInBasket && lines.some(({ id }) => held.has(id));
    },

    addLines: async (lines: readonly OrderedLine[], addition: Addition = {}): Promise<void> => {
      if (addition.newOrder || !getRemoteFlags().isBffMultipleCartPersist) {
        await addPreviousOrderToCart({ ...addition, products: lines });
        return;
      }
      // Each category has a cart of its own.
      for (const productsData of Object.values(groupByKeyName(lines, 'product.routeTypeId'))) {
        await updatePersistedCart({ productsData });
      }
    },

    goToBasket: (): void => {
      hidePopup();
      invokeAsync(() => RedirectToView(views.basket));
    },
    redirectToAllProducts: (): void => {
      hidePopup();
      browse();
    },
  };
}

import type { PayloadAction, UnknownAction } from '@reduxjs/toolkit';
import { getCountryFlags } from '#/domain/pricing/country-flags';
import type { CartActionRecord, CartConfig, CartExtraData } from '#/domain/pricing/types';
import { isDeepEqual } from '#/utils/deep-equal';
import { keepsSmartOrder } from '#/utils/smart-order';
import {
  resetSuggestedOrder,
  suggestedOrderError,
  suggestedOrderRecommendations,
  updateCategoryTypeAction,
} from '../product/actions';
import { allPromotionalProductSuccess, promotionProductSuccess } from '../promotion/actions';
import { rehydrated } from '../rehydrated';
import { gscafBrainStatusApiSuccess } from '../store/actions';
import { isStoreChoice, resetOnStoreChange } from '../store-change';
import { logoutUserSuccess } from '../user/actions';
import * as actions from './actions';
import {
  addPreviousOrder,
  addPromotionalProducts,
  changeDeposits,
  clearCart,
  pickGifts,
  showPersistedOrder,
} from './cart-changes';
import { handleUpdateCartSuccess } from './cart-update';
import {
  markOnlineFixedPromotions,
  takeFormattedProducts,
  takeLateRules,
  takePromotions,
  takeSplitRule,
} from './catalogue-updates';
import { handleAllPersistedCart } from './category-carts';
import { initialState } from './initial-state';
import { restoreCart } from './saved-cart';
import { acknowledge, dropOrderedCart, enterStore, markEmptied } from './store-carts';
import {
  isEqualSuggestedOrder,
  processSuggestedOrder,
  updateSuggestedOrderData,
} from './suggested-order';
import { mergeSnapshot } from './take-cart';
import type { CartState } from './types';

type Reaction = (state: CartState, action: UnknownAction) => CartState;

interface Creator<Payload> {
  type: string;
  match: (action: unknown) => action is PayloadAction<Payload>;
}

function on<Payload>(
  { type, match }: Creator<Payload>,
  react: (state: CartState, payload: Payload) => CartState,
): [string, Reaction] {
  return [type, (state, action) => (match(action) ? react(state, action.payload) : state)];
}

/** Adds a case for an action that brings along what carts are priced with. */
function onCart<Payload>(
  creator: Creator<CartActionRecord<Payload>>,
  react: (state: CartState, payload: Payload) => CartState,
): [string, Reaction] {
  return on(creator, (state, { payload, extraData }) =>
    react({ ...state, extraData: mergeSnapshot(state.extraData, extraData) }, payload),
  );
}

function withExtraData(state: CartState, extraData: Partial<CartExtraData>): CartState {
  return { ...state, extraData: { ...state.extraData, ...extraData } };
}

/** A toast or pop-up has been shown. */
function onShown(
  creator: Creator<undefined>,
  lower: (config: CartConfig) => Partial<CartConfig>,
): [string, Reaction] {
  return on(creator, (state) => ({
    ...state,
    config: { ...state.config, ...lower(state.config) },
  }));
}

/** New recommendations have to be worked in as soon as the catalogue allows it. */
function takeRecommendations(
  state: CartState,
  allSuggestedRecommendations: CartExtraData['allSuggestedRecommendations'] = [],
): CartState {
  const held = state.extraData.allSuggestedRecommendations ?? [];
  if (isDeepEqual(held, allSuggestedRecommendations)) return state;
  return {
    ...withExtraData(state, { allSuggestedRecommendations }),
    dataLoaded: { ...state.dataLoaded, soProcessed: false, soProcessedBev: false },
  };
}

function process(state: CartState, isBeverage: boolean, isSmartOrder: boolean): CartState {
  const { dataLoaded, extraData } = state;
  const hasCategoryFilter = !isSmartOrder && getCountryFlags(extraData.siteId ?? -1).isTurkey;
  const options = { isBeverage, hasCategoryFilter, isSmartOrder };
  return {
    ...state,
    extraData: extraData.formattedProducts?.length
      ? processSuggestedOrder(state, options)
      : extraData,
    dataLoaded: {
      ...dataLoaded,
      soProcessed: !hasCategoryFilter || !isBeverage,
      soProcessedBev: isBeverage,
    },
  };
}

/** Takes the order that was made from photos, or what came of it, into the suggested one. */
function takeSmartOrder(state: CartState, smartOrder: CartExtraData['smartOrder']): CartState {
  const next = withExtraData(state, { smartOrder });
  if (!next.extraData.formattedProducts?.length) return next;
  return { ...next, extraData: processSuggestedOrder(next, { isSmartOrder: true }) };
}

function takeFigures(
  state: CartState,
  extraData: CartExtraData,
  cartType: string | null | undefined,
): CartState {
  const figures = updateSuggestedOrderData({ extraData, cartType });
  return isEqualSuggestedOrder(state.extraData, figures) ? state : withExtraData(state, figures);
}

const reactions = new Map<string, Reaction>([
  onCart(actions.cartUpdateSuccess, handleUpdateCartSuccess),
  onCart(actions.updatePromotionalCartSuccess, addPromotionalProducts),
  onCart(actions.updateDepositCartSuccess, changeDeposits),
  onCart(actions.updateFreeProductsFromYListCartSuccess, pickGifts),
  onCart(actions.addPrevOrderToCart, addPreviousOrder),
  onCart(actions.addPersistedOrderToCart, showPersistedOrder),
  onCart(actions.emptyCart, (state, payload) => clearCart(state, payload?.cartType)),
  onCart(actions.updateSuggestedSkuCarouselToCart, (state, { id }) => {
    const unmark = <Line extends { id: unknown }>(line: Line) =>
      line.id === id ? { ...line, isSuggestedSKUCarousel: false } : line;
    const { cartProducts, productsData } = state;
    const cartproducts = cartProducts.cartproducts.map(unmark);
    return {
      ...state,
      productsData: productsData.map(unmark),
      cartProducts: { ...cartProducts, cartproducts },
    };
  }),

  onCart(actions.productsFormattedSuccess, takeFormattedProducts),
  on(promotionProductSuccess, takeLateRules),
  on(allPromotionalProductSuccess, (state, payload) =>
    takePromotions(
      { ...state, extraData: mergeSnapshot(state.extraData, payload.extraData) },
      payload,
    ),
  ),
  on(actions.splitRulesLoadedAction, (state, { extraData }) => takeSplitRule(state, extraData)),
  on(actions.markOnlineFixedPromotionsAction, markOnlineFixedPromotions),
  on(actions.resetExtraDataLoadingAction, (state) => ({ ...state, dataLoaded: {} })),
  onCart(actions.rewardOrderProducts, (state, rewardCartProducts) =>
    withExtraData(state, { rewardCartProducts }),
  ),
  on(updateCategoryTypeAction, (state, { categoryType }) => ({
    ...state,
    selectedCategoryType: categoryType,
  })),

  onCart(actions.cartUpdateFulfilled, acknowledge),
  on(actions.cartEmptied, markEmptied),
  on(actions.cartOrdered, dropOrderedCart),
  onCart(actions.getCartApiSuccess, (state, answer) =>
    handleAllPersistedCart(answer, { ...state, persistCartAllData: answer.persistCartAllData }),
  ),

  on(suggestedOrderRecommendations, (state, { payload }) =>
    takeRecommendations(state, payload ?? []),
  ),
  on(suggestedOrderError, (state) => takeRecommendations(state)),
  on(resetSuggestedOrder, (state) => takeRecommendations(state)),
  onCart(actions.processSuggestedOrderCart, (state, { isBeverage = false }) =>
    process(state, isBeverage, false),
  ),
  onCart(actions.updateCartType, (state, { cartType }) =>
    takeFigures(state, state.extraData, cartType ?? state.cartType),
  ),
  onCart(actions.updateSuggestedOrderCart, (state, { item }) => {
    const { extraData, selectedCategoryType: cartType } = state;
    return withExtraData(state, updateSuggestedOrderData({ item, extraData, cartType }));
  }),
  onCart(actions.resetSuggestedOrderCart, (state) => {
    const { extraData, selectedCategoryType } = state;
    const original = { ...extraData, soWithQuantity: extraData.suggestedOrder };
    return takeFigures(state, original, selectedCategoryType);
  }),

  on(actions.gscafBrainFetchOrderSuccess, (state, cafOrder) =>
    withExtraData(state, { smartOrder: { cafOrder } }),
  ),
  on(actions.gscafBrainSendBudgetSuccess, (state, cafOrder) => takeSmartOrder(state, { cafOrder })),
  // New photos make a new order; that of the earlier ones must not be offered any longer.
  on(gscafBrainStatusApiSuccess, (state, status) =>
    state.extraData.smartOrder && !keepsSmartOrder(status?.data?.smartOrderStatus)
      ? takeSmartOrder(state, undefined)
      : state,
  ),
  onCart(actions.processSmartOrderCart, (state) => process(state, false, true)),

  onShown(actions.hideAllPromotionToastAction, ({ fixedPromotion }) => ({
    allProductsPromotion: { showPromotionToast: false },
    fixedPromotion: fixedPromotion && { ...fixedPromotion, showFixedPromotionToast: false },
  })),
  onShown(actions.hidePromotionToastAction, ({ layeredPromotion }) => ({
    layeredPromotion: layeredPromotion && { ...layeredPromotion, showPromotionToast: false },
  })),
  onShown(actions.hideCashDiscountToastAction, ({ cashPromotion }) => ({
    cashPromotion: cashPromotion && { ...cashPromotion, showCashPromotionToast: false },
  })),
  onShown(actions.hideSameCategoryTypePopupAction, ({ alreadyInCart }) => ({
    alreadyInCart: { ...alreadyInCart, show: false },
  })),
  onShown(actions.hideFreeProductToastAction, () => ({ showFreeProductToast: false })),
  onShown(actions.hideFreeProductBasketToastAction, () => ({ productAlreadyAdded: false })),
  onShown(actions.hidePromotionPointsToastAction, () => ({ showPromotionPointToast: false })),
  onShown(actions.hideRedeemedTrevaloProductAction, () => ({ hasFreeRewardRemoved: false })),
  onShown(actions.hideRemoveRewardProductToastAction, () => ({
    showRemoveRewardProductToast: false,
  })),

  on(rehydrated, restoreCart),
  // What the last user has left unsent is nothing that the next one may send.
  on(logoutUserSuccess, (state) => ({
    ...state,
    isSignedOut: true,
    leftCarts: {},
    persistCartAllData: undefined,
  })),
]);

/**
 * A plain reducer, without drafts: on each press it would take them longer to walk the catalogue of
 * thousands of products than the prices take.
 */
export function productCartReducer(
  state: CartState = initialState,
  action: UnknownAction,
): CartState {
  if (isStoreChoice(action))
    return enterStore(state, resetOnStoreChange(state, action, initialState));
  return reactions.get(action.type)?.(state, action) ?? state;
}

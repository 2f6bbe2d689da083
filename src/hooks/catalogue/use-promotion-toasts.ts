import { useEffect, useEffectEvent, useRef } from 'react';
import { ToastType } from '#/constants';
import {
  countGifts,
  type GiftChoice,
  listAutomaticGifts,
  listNewGifts,
} from '#/domain/pricing/cart/gift-choice';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useLanguage } from '#/hooks/language/use-language';
import { getCurrentRoute } from '#/hooks/navigation/container';
import { views } from '#/hooks/navigation/routes';
import { useToast } from '#/hooks/ui/use-toast';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';
import {
  hideAllPromotionToastAction,
  hideCashDiscountToastAction,
  hideFreeProductBasketToastAction,
  hideFreeProductToastAction,
  hidePromotionPointsToastAction,
  hidePromotionToastAction,
  hideRedeemedTrevaloProductAction,
} from '#/state/product-cart/actions';
import { getToastPointText } from '#/utils/points-texts';
import { getMessageFromTemplate } from '#/utils/texts';

/** Tells something as soon as it is so, in the words of that moment. */
function useNews(isNews: boolean | undefined, tell: () => void): void {
  const tellNow = useEffectEvent(tell);
  useEffect(() => {
    if (isNews) tellNow();
  }, [isNews]);
}

function useToastText() {
  const { showToast } = useToast();
  return (type: string, title: string) =>
    showToast({ type, customProps: { type: 'success', title } });
}

/** Toasts about a promotion for all products, and about discounts that rise with the quantity. */
function useDiscountToasts(): void {
  const { dispatch } = useReduxApi();
  const { showToast } = useToast();
  const showText = useToastText();
  const { Translate } = useTranslate();
  const { allProductsPromotion, layeredPromotion } = useAppSelector(
    (state) => state.productCart.config,
  );

  useNews(allProductsPromotion?.showPromotionToast, () => {
    showToast({ type: ToastType.ALL_PRODUCTS_PROMOTION_BANNER });
    dispatch(hideAllPromotionToastAction());
  });
  useNews(layeredPromotion?.showPromotionToast, () => {
    const {
      differenceQty = 0,
      discountPercent = 0,
      maxPercentage = 0,
      addedProductName = '',
    } = layeredPromotion?.promotionToastData ?? {};
    const template =
      differenceQty === 0
        ? Translate.Promotion_Layered_Toast_Max_Benefits
        : Translate.Promotion_Layered_Toast;
    const values = { differenceQty, discountPercent, maxPercentage, addedProductName };
    showText(ToastType.LAYEREDPROMOTION, getMessageFromTemplate(template, values));
    dispatch(hidePromotionToastAction());
  });
}

/** Toasts about gifts that have come into the cart, and about a voucher that had to go for one. */
function useGiftToasts(): void {
  const { dispatch } = useReduxApi();
  const { showToast } = useToast();
  const showText = useToastText();
  const { Translate } = useTranslate();
  const { blockSameTrevaloVoucherFreeGood } = useGBFeatureFlagHook();
  const { getLocaleValue } = useLanguage();
  const { config, cartProducts } = useAppSelector((state) => state.productCart);
  const { showFreeProductToast, hasFreeRewardRemoved } = config;
  const toldGifts = useRef<GiftChoice>([]);

  const tellOfGifts = useEffectEvent(() => {
    // The basket has a message of its own for a voucher that equals a gift.
    const isToldByBasket =
      blockSameTrevaloVoucherFreeGood &&
      config.showRemoveRewardProductToast &&
      getCurrentRoute() === views.basket;
    if (isToldByBasket) return;
    if (hasFreeRewardRemoved) {
      showToast({ type: ToastType.REDEEMED_TREVALO_PRODUCT_REMOVED });
      dispatch(hideRedeemedTrevaloProductAction());
      return;
    }
    const gifts = listNewGifts(toldGifts.current, listAutomaticGifts(cartProducts));
    const freeProductsCount = countGifts(gifts);
    const names = gifts.map(({ product }) => getLocaleValue(product.displayName));
    const template =
      freeProductsCount === 1
        ? Translate.Promotion_Free_Product_Toast_Single
        : Translate.Promotion_Free_Product_Toast;
    const values = { freeProductsCount, freeProductNameForToast: names.join(', ') };
    showText(ToastType.PROMOTIONTOAST, getMessageFromTemplate(template, values));
    dispatch(hideFreeProductToastAction());
  });
  useEffect(() => {
    if (showFreeProductToast || hasFreeRewardRemoved) tellOfGifts();
  }, [showFreeProductToast, hasFreeRewardRemoved]);
  useEffect(() => {
    toldGifts.current = listAutomaticGifts(cartProducts);
  }, [cartProducts]);
}

/** Toast about how many gifts there are to pick, whenever they have become more. */
function useGiftChoiceToast(): void {
  const { dispatch } = useReduxApi();
  const showText = useToastText();
  const { Translate } = useTranslate();
  const freeBasketProductsCount = useAppSelector(
    ({ productCart }) => productCart.cartProducts.freeProductsFromYList[0]?.freeProductQty ?? 0,
  );
  const knownCount = useRef(freeBasketProductsCount);
  const tellOfChoice = useEffectEvent(() => {
    const template =
      freeBasketProductsCount === 1
        ? Translate.Promotion_Free_Basket_Product_Count_Toast
        : Translate.Promotion_Free_Basket_Products_Count_Toast;
    const title = getMessageFromTemplate(template, { freeBasketProductsCount });
    showText(ToastType.PROMOTIONTOAST, title);
    dispatch(hideFreeProductBasketToastAction());
  });
  useEffect(() => {
    if (freeBasketProductsCount > knownCount.current) tellOfChoice();
    knownCount.current = freeBasketProductsCount;
  }, [freeBasketProductsCount]);
}

/** Toasts about points, and money off, that the cart has earned. */
function useRewardToasts(): void {
  const { dispatch } = useReduxApi();
  const showText = useToastText();
  const { Translate } = useTranslate();
  const { currentLanguageCode } = useLanguage();
  const { config, promoRewardPoints } = useAppSelector((state) => state.productCart);
  const { cashPromotion, hasFreeRewardRemoved, showPromotionPointToast } = config;

  useNews(showPromotionPointToast, () => {
    if (hasFreeRewardRemoved) return;
    const title = getToastPointText(Translate, promoRewardPoints, currentLanguageCode);
    showText(ToastType.PROMOTIONPOINTSTOAST, title);
    dispatch(hidePromotionPointsToastAction());
  });
  useNews(cashPromotion?.showCashPromotionToast, () => {
    const amount = cashPromotion?.cashDiscount ?? 0;
    const title = getToastPointText(Translate, amount, currentLanguageCode, true);
    showText(ToastType.PROMOTIONPOINTSTOAST, title);
    dispatch(hideCashDiscountToastAction());
  });
}

function useFixedDiscountToast(): void {
  const { dispatch } = useReduxApi();
  const showText = useToastText();
  const { Translate } = useTranslate();
  const fixedPromotion = useAppSelector((state) => state.productCart.config.fixedPromotion);
  useNews(fixedPromotion?.showFixedPromotionToast, () => {
    const { fixedPromotionPercentage, addedProductName } = fixedPromotion ?? {};
    const values = { fixedPromotionPercentage, addedProductName };
    const title = getMessageFromTemplate(Translate.Promotion_Fixed_Toast, values);
    showText(ToastType.LAYEREDPROMOTION, title);
    dispatch(hideAllPromotionToastAction());
  });
}

/** Tells what the cart's promotions have just given or taken. Called once, where toasts are rendered. */
export function usePromotionToasts(): void {
  // Of several toasts at once the last one shows.
  useDiscountToasts();
  useGiftToasts();
  useGiftChoiceToast();
  useRewardToasts();
  useFixedDiscountToast();
}

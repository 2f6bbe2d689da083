import { useEffect, useEffectEvent, useRef } from 'react';
import { ToastType } from '#/constants';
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

/** Tells what the cart's promotions have just given or taken. Called once, where toasts are drawn. */
export function usePromotionToasts(): void {
  const { dispatch } = useReduxApi();
  const { showToast } = useToast();
  const { Translate } = useTranslate();
  const { currentLanguageCode } = useLanguage();
  const { blockSameTrevaloVoucherFreeGood } = useGBFeatureFlagHook();
  const { config, cartProducts, freeProductsCount, freeProductNameForToast, promoRewardPoints } =
    useAppSelector((state) => state.productCart);

  const showText = (type: string, title: string) =>
    showToast({ type, customProps: { type: 'success', title } });

  const hasAllProducts = config.allProductsPromotion?.showPromotionToast;
  const tellOfAllProducts = useEffectEvent(() => {
    showToast({ type: ToastType.ALL_PRODUCTS_PROMOTION_BANNER });
    dispatch(hideAllPromotionToastAction());
  });
  useEffect(() => {
    if (hasAllProducts) tellOfAllProducts();
  }, [hasAllProducts]);

  const hasLayer = config.layeredPromotion?.showPromotionToast;
  const tellOfLayer = useEffectEvent(() => {
    const {
      differenceQty = 0,
      discountPercent = 0,
      maxPercentage = 0,
      addedProductName = '',
    } = config.layeredPromotion?.promotionToastData ?? {};
    const template =
      differenceQty === 0
        ? Translate.Promotion_Layered_Toast_Max_Benefits
        : Translate.Promotion_Layered_Toast;
    const values = { differenceQty, discountPercent, maxPercentage, addedProductName };
    showText(ToastType.LAYEREDPROMOTION, getMessageFromTemplate(template, values));
    dispatch(hidePromotionToastAction());
  });
  useEffect(() => {
    if (hasLayer) tellOfLayer();
  }, [hasLayer]);

  const { showFreeProductToast, hasFreeRewardRemoved } = config;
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
    const template =
      freeProductsCount === 1
        ? Translate.Promotion_Free_Product_Toast_Single
        : Translate.Promotion_Free_Product_Toast;
    const values = { freeProductsCount, freeProductNameForToast };
    showText(ToastType.PROMOTIONTOAST, getMessageFromTemplate(template, values));
    dispatch(hideFreeProductToastAction());
  });
  useEffect(() => {
    if (showFreeProductToast || hasFreeRewardRemoved) tellOfGifts();
  }, [showFreeProductToast, hasFreeRewardRemoved]);

  const freeBasketProductsCount = cartProducts.freeProductsFromYList[0]?.freeProductQty ?? 0;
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

  const { showPromotionPointToast } = config;
  const tellOfPoints = useEffectEvent(() => {
    if (hasFreeRewardRemoved) return;
    const title = getToastPointText(Translate, promoRewardPoints, currentLanguageCode);
    showText(ToastType.PROMOTIONPOINTSTOAST, title);
    dispatch(hidePromotionPointsToastAction());
  });
  useEffect(() => {
    if (showPromotionPointToast) tellOfPoints();
  }, [showPromotionPointToast]);

  const hasCash = config.cashPromotion?.showCashPromotionToast;
  const tellOfCash = useEffectEvent(() => {
    const amount = config.cashPromotion?.cashDiscount ?? 0;
    const title = getToastPointText(Translate, amount, currentLanguageCode, true);
    showText(ToastType.PROMOTIONPOINTSTOAST, title);
    dispatch(hideCashDiscountToastAction());
  });
  useEffect(() => {
    if (hasCash) tellOfCash();
  }, [hasCash]);

  const hasFixedDiscount = config.fixedPromotion?.showFixedPromotionToast;
  const tellOfFixedDiscount = useEffectEvent(() => {
    const { fixedPromotionPercentage, addedProductName } = config.fixedPromotion ?? {};
    const values = { fixedPromotionPercentage, addedProductName };
    const title = getMessageFromTemplate(Translate.Promotion_Fixed_Toast, values);
    showText(ToastType.LAYEREDPROMOTION, title);
    dispatch(hideAllPromotionToastAction());
  });
  useEffect(() => {
    if (hasFixedDiscount) tellOfFixedDiscount();
  }, [hasFixedDiscount]);
}

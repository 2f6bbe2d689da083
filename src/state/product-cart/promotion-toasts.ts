import { checkIfFixedPromoIsAppliedNewDesign } from '#/domain/pricing/promotions/fixed-discounts';
import {
  checkIfLayeredCombPromoIsApplied,
  checkIfLayeredPromoIsApplied,
} from '#/domain/pricing/promotions/layered';
import type { CartConfig, CartLineRecord, CashDiscountGroup } from '#/types/carts';
import type { LayeredStatusRecord } from '#/types/promotions';
import { sumOf, toNumber } from '#/utils/decimals';

type PromotionToasts = Required<
  Pick<CartConfig, 'cashPromotion' | 'fixedPromotion' | 'layeredPromotion'>
>;

/** The state without any toasts, for an empty cart. */
export const noPromotionToasts: Pick<PromotionToasts, 'fixedPromotion' | 'layeredPromotion'> = {
  layeredPromotion: {
    showPromotionToast: false,
    layeredPercentage: 0,
    layeredCombPercentage: 0,
    promotionToastData: {},
  },
  fixedPromotion: {
    showFixedPromotionToast: false,
    fixedPromotionPercentage: 0,
    addedProductName: '',
  },
};

function toToastData(tier: LayeredStatusRecord) {
  const missing = toNumber(tier.applicableQty) - toNumber(tier.qty);
  return {
    discountPercent: tier.discountPercent,
    maxPercentage: tier.maxPercentage,
    differenceQty: tier.applicableQty ? Math.max(missing, 0) : 0,
  };
}

/**
 * Shows a toast when a discount is higher than before. The classic design has toasts for layered
 * discounts only.
 */
export function checkForPromotionToast({
  prevState,
  cartItems,
  addedProductName = '',
  isNewDesignEnabled = false,
  productsWithCashDiscount = [],
}: {
  prevState: CartConfig;
  cartItems: readonly CartLineRecord[];
  addedProductName?: string;
  isNewDesignEnabled?: boolean;
  productsWithCashDiscount?: readonly CashDiscountGroup[];
}): PromotionToasts {
  const { cashPromotion, fixedPromotion, layeredPromotion } = prevState;
  const layered = checkIfLayeredPromoIsApplied(cartItems, true);
  const tier = typeof layered === 'number' ? { discountPercent: layered } : layered;
  const layeredPercentage = tier.discountPercent ?? 0;
  const layeredCombPercentage = checkIfLayeredCombPromoIsApplied(cartItems);
  const fixedPromotionPercentage = isNewDesignEnabled
    ? (checkIfFixedPromoIsAppliedNewDesign(cartItems) ?? 0)
    : 0;
  const cashDiscount = isNewDesignEnabled
    ? sumOf(productsWithCashDiscount, ({ totalCashDiscount }) => totalCashDiscount)
    : 0;

  const previousPercentage = layeredPromotion?.layeredPercentage ?? Number.POSITIVE_INFINITY;
  const hasHigherTier = layeredPercentage > previousPercentage;
  const showPromotionToast =
    hasHigherTier || layeredCombPercentage > (layeredPromotion?.layeredCombPercentage ?? 0);
  // A combination has only one percentage, which is its highest.
  const reached = hasHigherTier ? toToastData(tier) : { discountPercent: layeredCombPercentage };
  const showFixedPromotionToast =
    fixedPromotionPercentage > (fixedPromotion?.fixedPromotionPercentage ?? 0);
  return {
    layeredPromotion: {
      showPromotionToast,
      layeredPercentage,
      layeredCombPercentage,
      // In both designs the toast names the product and its discount.
      promotionToastData: showPromotionToast ? { ...reached, addedProductName } : {},
    },
    fixedPromotion: {
      showFixedPromotionToast,
      fixedPromotionPercentage,
      addedProductName: showFixedPromotionToast ? addedProductName : '',
    },
    cashPromotion: {
      showCashPromotionToast: cashDiscount > (cashPromotion?.cashDiscount ?? 0),
      cashDiscount,
      cashDiscountPromoIds: productsWithCashDiscount.map(({ promoId }) => promoId),
    },
  };
}

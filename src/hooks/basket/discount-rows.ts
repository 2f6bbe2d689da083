import type { TranslationResult } from '#/i18n/translation';
import type { BasketSummaryRecord } from '#/types/carts';
import { add, toNumber } from '#/utils/decimals';

interface DiscountSettings {
  translate: TranslationResult['Translate'];
  /** True if the subtotal is the amount after the store's own discount. */
  isContractualInSubTotal: boolean;
  /** True to show all discounts in one row, as the new design does. */
  showCombinedDiscount: boolean;
}

/** Returns the discounts and the voucher of a summary, with the same names in basket and checkout. */
export function listDiscounts(
  summary: Partial<BasketSummaryRecord> | undefined,
  { translate, isContractualInSubTotal, showCombinedDiscount }: DiscountSettings,
): { title: string; amount: number }[] {
  const contractual = isContractualInSubTotal ? 0 : toNumber(summary?.contractualDiscount);
  const promotional = toNumber(summary?.totalPromotionalDiscount);
  const discounts = showCombinedDiscount
    ? [{ title: translate.product_combined_discount, amount: add(contractual, promotional) }]
    : [
        { title: translate.Product_Contractual_Discount, amount: contractual },
        { title: translate.Product_Promotional_Discount, amount: promotional },
      ];
  const voucher = {
    title: translate.Product_voucher_flat_discount_label,
    amount: toNumber(summary?.totalVoucherDiscount),
  };
  return [...discounts, voucher].filter(({ amount }) => amount > 0);
}

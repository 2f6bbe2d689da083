import { add, divide, multiply, toPositiveNumber } from '#/utils/decimals';
import { indexBy } from '../look-ups';
import type { CartLineRecord, CashDiscountGroup, PromotionRuleRecord, RecordId } from '../types';
import { getLineUnits, type Lines } from './conditions';

/** What a cash-discount promotion that the cart reaches grants. */
interface CashDiscountRecord extends Omit<CashDiscountGroup, 'products'> {
  productIds: RecordId[];
}

/** What a line gets of the discount that so many units earn. */
export function getCashDiscount(
  quantity: number,
  { buyQty, cashDiscountApplicable }: Pick<CashDiscountGroup, 'buyQty' | 'cashDiscountApplicable'>,
): number {
  return divide(
    multiply(toPositiveNumber(quantity), cashDiscountApplicable),
    toPositiveNumber(buyQty) || 1,
  );
}

/**
 * Money off each unit, once the products of the promotion reach its quantity together. The product
 * service sends the amount with the product.
 */
export function GetCashDiscountByCart(
  lines: Lines | null | undefined,
  rules: readonly PromotionRuleRecord[] | null | undefined,
): CashDiscountRecord[] {
  const promotions = new Map<RecordId, CartLineRecord[]>();
  const rulesById = indexBy(rules, 'id');
  for (const line of lines ?? []) {
    const promoId = line.item?.discount?.promotion?.buyYGetCashDiscount?.promoId;
    if (promoId === undefined || promoId === null || !rulesById.has(promoId)) continue;
    promotions.set(promoId, [...(promotions.get(promoId) ?? []), line]);
  }
  return [...promotions].flatMap(([promoId, promoted]) => {
    const entry = promoted[0]?.item?.discount?.promotion?.buyYGetCashDiscount;
    const buyQty = toPositiveNumber(entry?.promo?.fields?.[0]?.buy_qty) || 1;
    const cashDiscountApplicable = multiply(toPositiveNumber(entry?.cashPricing?.discount), buyQty);
    const units = promoted.reduce((total, line) => add(total, getLineUnits(line, false)), 0);
    if (units < buyQty || cashDiscountApplicable === 0) return [];
    return [
      {
        promoId,
        productIds: promoted.map(({ id }) => id),
        totalCashDiscount: getCashDiscount(units, { buyQty, cashDiscountApplicable }),
        buyQty,
        cashDiscountApplicable,
      },
    ];
  });
}

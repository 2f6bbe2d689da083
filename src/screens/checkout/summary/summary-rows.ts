import type { TranslationResult } from '#/i18n/translation';
import type { BasketSummaryRecord } from '#/types/carts';
import { add, toNumber } from '#/utils/decimals';

/** A row of the summary, with its value formatted for display. */
interface SummaryItem {
  title: string;
  value: string;
  isSavings: boolean;
  isPointsEarned: boolean;
  isFreeProducts: boolean;
}

interface SummarySettings {
  translate: TranslationResult['Translate'];
  currencyFormat: (amount: number) => string;
  /** True if the site shows prices without taxes, so that only the total is listed. */
  isTotalOnly: boolean;
  /** True if the subtotal is the amount after the store's own discount. */
  isContractualInSubTotal: boolean;
  /** True if the order contains products of the maker that were redeemed for points. */
  hasFreeGoods: boolean;
  hasDeposits: boolean;
  isSugarTaxApplicable: boolean;
  showTaxesWithZeroValue: boolean;
  isMexico: boolean;
  isNewDesignEnabled: boolean;
  freeProductQuantity: number;
  /** Points to show; 0 if another component shows them. */
  points: number;
}

type Row = [isShown: boolean, title: string, value: string, marks?: Partial<SummaryItem>];

function listAmounts(
  summary: Partial<BasketSummaryRecord>,
  { translate, currencyFormat, ...settings }: SummarySettings,
): Row[] {
  const read = (name: keyof BasketSummaryRecord) => toNumber(summary[name]);
  const amount = (title: string, value: number, isShown = value > 0): Row => [
    isShown,
    title,
    currencyFormat(value),
  ];
  const discount = (title: string, value: number): Row => [
    value > 0,
    title,
    `- ${currencyFormat(value)}`,
  ];
  const { hasDeposits, isTotalOnly } = settings;
  const finalAmount = read('finalAmount');
  const subTotal = read('subTotal');
  const total = amount(
    translate.Product_Sub_Total,
    isTotalOnly ? finalAmount : subTotal,
    subTotal > 0 || finalAmount > 0,
  );
  if (isTotalOnly) return [total];

  const contractual = settings.isContractualInSubTotal ? 0 : read('contractualDiscount');
  const promotional = read('totalPromotionalDiscount');
  const discounts = settings.isNewDesignEnabled
    ? [discount(translate.product_combined_discount, add(contractual, promotional))]
    : [
        discount(translate.Product_Contractual_Discount, contractual),
        discount(translate.Product_Promotional_Discount, promotional),
      ];
  const freeGoods = read('totalFreeTrevaloProducts');
  // Either the balance of paid and returned deposits or, in Poland, both amounts.
  const deposits = read('depositTotal');
  const productDeposits = read('productDepositTotal');
  const returnedDeposits = read('returnDepositTotal');
  const totalTax = read('totalTax');
  const sugarLevy = read('sugarLevy');
  return [
    total,
    ...discounts,
    discount(translate.Product_voucher_flat_discount_label, read('totalVoucherDiscount')),
    amount(
      translate.RewardsCatalogue_Free_Trevalo_Products_Checkout_title,
      freeGoods,
      settings.hasFreeGoods && freeGoods > 0,
    ),
    discount(translate.Product_Returns, read('returnAmount')),
    amount(translate.Basket_Sugar_Levy, sugarLevy, settings.isSugarTaxApplicable && sugarLevy > 0),
    amount(translate.Basket_Deposits, productDeposits, hasDeposits && productDeposits > 0),
    amount(translate.Product_Net_Amount, read('netAmount')),
    amount(translate.Product_Tax, totalTax, settings.showTaxesWithZeroValue || totalTax > 0),
    amount(translate.Product_IEPS, read('iepsTax'), settings.isMexico),
    amount(translate.product_schedule_tax, read('scheduleTax')),
    amount(
      translate.basket_deposits_returns,
      -returnedDeposits,
      hasDeposits && returnedDeposits > 0,
    ),
    amount(translate.Basket_Deposits, deposits, hasDeposits && deposits !== 0),
  ];
}

/** Returns the rows of an order's summary: its amounts, and what else comes with it. */
export function createSummaryItems(
  summary: Partial<BasketSummaryRecord>,
  settings: SummarySettings,
): SummaryItem[] {
  const { currencyFormat, freeProductQuantity, isNewDesignEnabled, points, translate } = settings;
  const totalSave = toNumber(summary.totalSave);
  const extras: Row[] = [
    [
      isNewDesignEnabled && totalSave > 0,
      translate.Product_Your_Savings,
      currencyFormat(totalSave),
      { isSavings: true },
    ],
    [
      freeProductQuantity > 0,
      // Not translated on purpose: the same in every language.
      'Free Products',
      String(freeProductQuantity),
      { isSavings: true, isFreeProducts: true },
    ],
    [
      isNewDesignEnabled && points > 0,
      translate.checkout_total_points_earned_after_delivery,
      `${points} ${translate.Product_points}`,
      { isSavings: true, isPointsEarned: true },
    ],
  ];
  const rows = [...listAmounts(summary, settings), ...(settings.isTotalOnly ? [] : extras)];
  return rows
    .filter(([isShown]) => isShown)
    .map(([, title, value, marks]) => ({
      title,
      value,
      isSavings: false,
      isPointsEarned: false,
      isFreeProducts: false,
      ...marks,
    }));
}

import type { TranslationResult } from '#/i18n/translation';
import type { RootState } from '#/state/root-state';
import { add, toNumber } from '#/utils/decimals';
import { getMessageFromTemplate } from '#/utils/texts';
import { type findMissingAmounts, isSoldOut } from './missing-amounts';

export interface BasketAlertTexts {
  title: string;
  text?: string;
}

export interface AlertLanguage {
  translate: TranslationResult['Translate'];
  translateTo: TranslationResult['translateTo'];
  currencyFormat: (amount: number | undefined) => string;
}

export type MissingAmounts = ReturnType<typeof findMissingAmounts>;

function describeAmounts(
  amounts: MissingAmounts,
  { translate, currencyFormat }: AlertLanguage,
): string {
  // The texts have no space before an amount.
  const format = (minimum: number | undefined) => ` ${currencyFormat(minimum)}`;
  const [first, second] = amounts.map(({ minimum }) => format(minimum));
  if (second !== undefined) {
    return getMessageFromTemplate(translate.Basket_Alert_Split_Min_Order_Price, {
      snacksPrice: first,
      beveragesPrice: second,
    });
  }
  const titles = {
    order: translate.Basket_Min_Order_Price,
    snacks: translate.Basket_Snacks_Min_Order_Price,
    beverages: translate.Basket_Beverage_Min_Order_Price,
  };
  return getMessageFromTemplate(titles[amounts[0]?.appliesTo ?? 'order'], { price: first });
}

export function describeMissingAmounts(
  state: RootState,
  amounts: MissingAmounts,
  language: AlertLanguage,
): BasketAlertTexts {
  const { translate, translateTo, currencyFormat } = language;
  if (isSoldOut(state)) return { title: translate.basket_warning_description_out_of_stock };
  const { basketSummary } = state.productCart.summaryDataValues ?? {};
  const hasMinimum = amounts.some(({ minimum }) => toNumber(minimum) > 0);
  if (toNumber(basketSummary?.finalAmount) <= 0 && !hasMinimum) {
    const price = ` ${currencyFormat(0)}`;
    return {
      title: getMessageFromTemplate(translate.Basket_Min_Order_Price_More_Than_Zero, { price }),
      text: translate.Basket_Alert_Min_Order_text,
    };
  }
  if (amounts.some(({ minimum }) => minimum === undefined)) {
    return { title: translateTo('authenticate.something_went_wrong') };
  }
  const isSplit = state.productCart.splitOrderDetails?.isSplit;
  const isEnoughWithout = (deduction: number) =>
    amounts.every(({ appliesTo, reached, minimum = 0 }) => {
      // Vouchers and returns go with the order of snacks.
      const isDeducted = !isSplit || appliesTo !== 'beverages';
      return add(reached, isDeducted ? deduction : 0) >= minimum;
    });
  const voucher = toNumber(basketSummary?.totalVoucherDiscount);
  const returns = add(
    toNumber(basketSummary?.returnAmount),
    toNumber(basketSummary?.returnDepositTotal),
  );
  const getText = () => {
    if (isEnoughWithout(voucher)) return translate.Basket_Alert_Min_Order_Voucher_text;
    if (isEnoughWithout(returns)) return translate.Basket_Alert_Min_Order_Returns_text;
    return translate.Basket_Alert_Min_Order_text;
  };
  return { title: describeAmounts(amounts, language), text: getText() };
}

export function describeMissingUnits(
  { productCart }: RootState,
  minimum: number,
  { translate }: AlertLanguage,
): BasketAlertTexts {
  return {
    title: getMessageFromTemplate(translate.Basket_Min_Order_Units, { units: ` ${minimum}` }),
    text: getMessageFromTemplate(translate.Basket_Alert_Min_Order_Unit_text, {
      units: productCart.productUnitsCount,
      new_line: '\n',
    }),
  };
}

export function describeMissingBeverages(
  minimum: number,
  { translate }: AlertLanguage,
): BasketAlertTexts {
  return {
    title: getMessageFromTemplate(translate.Basket_Alert_Min_Order_Beverage_Header, {
      quantity: minimum,
    }),
    text: translate.Basket_Alert_Min_Order_Beverage_Info,
  };
}

import type { TranslationResult } from '#/i18n/translation';
import type { RootState } from '#/state/root-state';
import { toNumber } from '#/utils/decimals';
import { getMessageFromTemplate } from '#/utils/texts';
import type { findMissingAmounts } from './missing-amounts';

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
  const [first = format(0), second] = amounts.map(({ minimum }) => format(minimum));
  if (second !== undefined) {
    return getMessageFromTemplate(translate.Basket_Alert_Split_Min_Order_Price, {
      snacksPrice: first,
      beveragesPrice: second,
    });
  }
  const titles = {
    order: translate.Basket_Min_Order_Price,
    goods: translate.Basket_Min_Order_Price,
    snacks: translate.Basket_Snacks_Min_Order_Price,
    beverages: translate.Basket_Beverage_Min_Order_Price,
  };
  return getMessageFromTemplate(titles[amounts[0]?.appliesTo ?? 'order'], { price: first });
}

/** Without amounts the basket only lacks something to pay. */
export function describeMissingAmounts(
  { productCart }: RootState,
  amounts: MissingAmounts,
  language: AlertLanguage,
): BasketAlertTexts {
  const { translate, translateTo, currencyFormat } = language;
  if (amounts.some(({ minimum }) => minimum === undefined)) {
    return { title: translateTo('authenticate.something_went_wrong') };
  }
  const total = toNumber(productCart.summaryDataValues?.basketSummary.finalAmount);
  const isNothing = total <= 0 && amounts.every(({ appliesTo }) => appliesTo === 'order');
  return {
    title: isNothing
      ? getMessageFromTemplate(translate.Basket_Min_Order_Price_More_Than_Zero, {
          price: ` ${currencyFormat(0)}`,
        })
      : describeAmounts(amounts, language),
    text: translate.Basket_Alert_Min_Order_text,
  };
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

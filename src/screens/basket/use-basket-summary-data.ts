import { useEnv } from '#/hooks/api/use-env';
import { useGBFeatureFlagHook, useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useCurrencyFormatter } from '#/hooks/app/use-currency-formatter';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';
import { toNumber } from '#/utils/decimals';
import { showPricesWithOutTaxDetails } from '#/utils/sites';

/** The amounts under the basket, in the order in which they are rendered. */
export function useBasketSummaryData() {
  const { Translate } = useTranslate();
  const { currencyFormat } = useCurrencyFormatter();
  const flags = useLocalFeatureFlag();
  const { adjustPriceEnable, isNewDesignEnabled } = useGBFeatureFlagHook();
  const isWithoutTaxes = showPricesWithOutTaxDetails(useEnv().API_SITE_ID);
  const summaryDataValues = useAppSelector(
    (state) => state.productCart.summaryDataValues?.basketSummary,
  );

  const read = (name: keyof NonNullable<typeof summaryDataValues>) =>
    toNumber(summaryDataValues?.[name]);
  const tax = read('totalTax');
  const iepsTax = read('iepsTax');
  const returns = read('returnAmount');
  const scheduleTax = read('scheduleTax');
  const sugarLevy = read('sugarLevy');
  // Either the balance of paid and returned deposits or, in Poland, both amounts.
  const deposits = read('depositTotal');
  const productDeposits = read('productDepositTotal');
  const returnedDeposits = read('returnDepositTotal');
  const netAmount = read('netAmount');
  const totalSave = read('totalSave');
  const hasNetAmount = !flags.showNetPriceOnBasket || adjustPriceEnable;

  const rows: [isShown: boolean, title: string, value: string, isSavings?: boolean][] = [
    [
      true,
      isNewDesignEnabled ? Translate.Product_Subtotal_label : Translate.Product_Sub_Total,
      currencyFormat(read(isWithoutTaxes ? 'finalAmount' : 'subTotal')),
    ],
    [returns > 0, Translate.Product_Returns, `- ${currencyFormat(returns)}`],
    [
      !isWithoutTaxes && (flags.showTaxesWithZeroValue || tax > 0),
      Translate.Product_Tax,
      currencyFormat(tax),
    ],
    [scheduleTax > 0, Translate.product_schedule_tax, currencyFormat(scheduleTax)],
    [
      flags.isMexico && (flags.showTaxesWithZeroValue || iepsTax > 0),
      Translate.Product_IEPS,
      currencyFormat(iepsTax),
    ],
    [deposits !== 0, Translate.Basket_Deposits, currencyFormat(deposits)],
    [
      flags.isSugarTaxApplicable && sugarLevy > 0,
      Translate.Basket_Sugar_Levy,
      currencyFormat(sugarLevy),
    ],
    [productDeposits > 0, Translate.Basket_Deposits, currencyFormat(productDeposits)],
    [netAmount > 0 && hasNetAmount, Translate.Product_Net_Amount, currencyFormat(netAmount)],
    [returnedDeposits > 0, Translate.basket_deposits_returns, currencyFormat(-returnedDeposits)],
    [
      isNewDesignEnabled && totalSave > 0,
      Translate.Product_Your_Savings,
      currencyFormat(totalSave),
      true,
    ],
  ];

  return {
    summaryData: rows
      .filter(([isShown]) => isShown)
      .map(([, title, value, isSavings]) => ({ title, value, isSavings })),
    summaryDataValues,
    isShowTotalSave: !isWithoutTaxes && totalSave > 0,
  };
}

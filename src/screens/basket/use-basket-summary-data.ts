import { useEnv } from '#/hooks/api/use-env';
import { useGBFeatureFlagHook, useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useCurrencyFormatter } from '#/hooks/app/use-currency-formatter';
import { listDiscounts } from '#/hooks/basket/discount-rows';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';
import { toNumber } from '#/utils/decimals';
import { showPricesWithOutTaxDetails } from '#/utils/sites';

interface SummaryLine {
  title: string;
  amount: number;
  isShown: boolean;
  sign?: string;
  isSavings?: boolean;
}

/** The amounts under the basket, in the order in which they are rendered. */
export function useBasketSummaryData() {
  const { Translate } = useTranslate();
  const { currencyFormat } = useCurrencyFormatter();
  const {
    includeContractualDiscountInSubTotal,
    isMexico,
    isSugarTaxApplicable,
    showTaxesWithZeroValue,
  } = useLocalFeatureFlag();
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const isWithoutTaxes = showPricesWithOutTaxDetails(useEnv().API_SITE_ID);
  const summaryDataValues = useAppSelector(
    (state) => state.productCart.summaryDataValues?.basketSummary,
  );

  const read = (name: keyof NonNullable<typeof summaryDataValues>) =>
    toNumber(summaryDataValues?.[name]);
  const tax = read('totalTax');
  const iepsTax = read('iepsTax');
  const returns = read('returnAmount');
  // Either the balance of paid and returned deposits or, in Poland, both amounts.
  const deposits = read('depositTotal');
  const productDeposits = read('productDepositTotal');
  const returnedDeposits = read('returnDepositTotal');
  const scheduleTax = read('scheduleTax');
  const sugarLevy = read('sugarLevy');
  const totalSave = read('totalSave');
  const discounts = isWithoutTaxes
    ? []
    : listDiscounts(summaryDataValues, {
        translate: Translate,
        isContractualInSubTotal: includeContractualDiscountInSubTotal,
        showCombinedDiscount: isNewDesignEnabled,
      });

  const lines: SummaryLine[] = [
    {
      title: isNewDesignEnabled ? Translate.Product_Subtotal_label : Translate.Product_Sub_Total,
      amount: read(isWithoutTaxes ? 'finalAmount' : 'subTotal'),
      isShown: true,
    },
    ...discounts.map((discount) => ({ ...discount, isShown: true, sign: '- ' })),
    { title: Translate.Product_Returns, amount: returns, isShown: returns > 0, sign: '- ' },
    {
      title: Translate.Basket_Sugar_Levy,
      amount: sugarLevy,
      isShown: isSugarTaxApplicable && sugarLevy > 0,
    },
    {
      title: Translate.Product_Net_Amount,
      amount: read('netAmount'),
      isShown: discounts.length > 0,
    },
    {
      title: Translate.Product_Tax,
      amount: tax,
      // Taxes are negative if the store returns more than it buys.
      isShown: !isWithoutTaxes && (showTaxesWithZeroValue || tax !== 0),
    },
    { title: Translate.product_schedule_tax, amount: scheduleTax, isShown: scheduleTax !== 0 },
    {
      title: Translate.Product_IEPS,
      amount: iepsTax,
      isShown: isMexico && (showTaxesWithZeroValue || iepsTax !== 0),
    },
    { title: Translate.Basket_Deposits, amount: productDeposits, isShown: productDeposits > 0 },
    {
      title: Translate.basket_deposits_returns,
      amount: -returnedDeposits,
      isShown: returnedDeposits > 0,
    },
    { title: Translate.Basket_Deposits, amount: deposits, isShown: deposits !== 0 },
    {
      title: Translate.Product_Your_Savings,
      amount: totalSave,
      isShown: isNewDesignEnabled && totalSave > 0,
      isSavings: true,
    },
  ];

  return {
    summaryData: lines
      .filter(({ isShown }) => isShown)
      .map(({ title, amount, sign = '', isSavings }) => ({
        title,
        value: `${sign}${currencyFormat(amount)}`,
        isSavings,
      })),
    summaryDataValues,
    isShowTotalSave: !isWithoutTaxes && totalSave > 0,
  };
}

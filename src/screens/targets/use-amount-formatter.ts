import { useCurrencyFormatter } from '#/hooks/app/use-currency-formatter';
import { useTranslate } from '#/i18n/use-translate';
import { formatQuantity } from '#/utils/targets/labels';

/**
 * Returns a function that formats the amounts of a target. They are money, unless the calculation
 * type says otherwise.
 */
export function useAmountFormatter(calculationType: string | undefined) {
  const { Translate } = useTranslate();
  const { currencyFormat, pointFormat } = useCurrencyFormatter();
  return (amount: number) =>
    formatQuantity(amount, calculationType, { Translate, pointFormat }) ?? currencyFormat(amount);
}

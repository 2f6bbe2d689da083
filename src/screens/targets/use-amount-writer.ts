import { useCurrencyFormatter } from '#/hooks/app/use-currency-formatter';
import { useTranslate } from '#/i18n/use-translate';
import { writeQuantity } from '#/utils/targets/labels';

/** Writes the amounts of a target, which counts money unless its kind of calculation says otherwise. */
export function useAmountWriter(calculationType: string | undefined) {
  const { Translate } = useTranslate();
  const { currencyFormat, pointFormat } = useCurrencyFormatter();
  return (amount: number) =>
    writeQuantity(amount, calculationType, { Translate, pointFormat }) ?? currencyFormat(amount);
}

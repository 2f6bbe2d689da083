import { targetCalculationTypes } from '#/constants';
import type { TargetFormats } from './sales-target';

const { dollarSpend: money, kilos, units } = targetCalculationTypes;

interface Figures {
  dollarSpend: number;
  dollarTarget: number;
}

/** An amount of a target that counts pieces or kilos. Undefined for those that count money. */
export function writeQuantity(
  amount: number,
  calculationType: string | undefined,
  { Translate, pointFormat }: Pick<TargetFormats, 'Translate' | 'pointFormat'>,
): string | undefined {
  if (calculationType === units)
    return `${pointFormat(amount)} ${Translate.Product_Campaign_Units}`;
  if (calculationType === kilos)
    return `${pointFormat(amount)} ${Translate.Product_Campaign_Killo}`;
  return undefined;
}

/** What a store has reached, for the left end of a plain bar. No more than the target asks for. */
export function getTopStartLabel(
  { dollarSpend, dollarTarget }: Figures,
  calculationType: string | undefined,
  formats: TargetFormats,
): string {
  const reached = Math.min(dollarSpend, dollarTarget || dollarSpend);
  return (
    writeQuantity(reached, calculationType, formats) ??
    formats.currencyFormatForRewards(reached, true)
  );
}

/** What is still missing, for the right end of a plain bar. */
export function getProgressEndLabel(
  { dollarSpend, dollarTarget }: Figures,
  calculationType: string | undefined,
  { Translate, currencyFormat, currencyFormatForRewards, pointFormat }: TargetFormats,
): string {
  const left = Math.max(dollarTarget - dollarSpend, 0);
  // What is reached is written without its decimals, so they are still missing.
  const leftQuantity = pointFormat(Math.ceil(left));
  if (calculationType === units) return `${leftQuantity} ${Translate.Product_Campaign_Left_Units}`;
  if (calculationType === kilos) return `${leftQuantity} ${Translate.Product_Campaign_Left_Killo}`;
  const amount =
    calculationType === money
      ? currencyFormat(left, false, true)
      : currencyFormatForRewards(left, true);
  return `${amount} ${Translate.Opportunities_progress_bar_left_label}`;
}

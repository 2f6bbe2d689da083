import { targetCalculationTypes } from '#/constants';
import type { TargetFormats } from './sales-target';

const { dollarSpend: money, kilos, units } = targetCalculationTypes;

interface Figures {
  dollarSpend: number;
  dollarTarget: number;
}

/** What a store has reached, for the left end of a plain bar. No more than the target asks for. */
export function getTopStartLabel(
  { dollarSpend, dollarTarget }: Figures,
  calculationType: string | undefined,
  { Translate, currencyFormatForRewards }: TargetFormats,
): string {
  const reached = Math.min(dollarSpend, dollarTarget || dollarSpend);
  if (calculationType === units) return `${reached} ${Translate.Product_Campaign_Units}`;
  if (calculationType === kilos) return `${reached} ${Translate.Product_Campaign_Killo}`;
  return currencyFormatForRewards(reached, true);
}

/** What is still missing, for the right end of a plain bar. */
export function getProgressEndLabel(
  { dollarSpend, dollarTarget }: Figures,
  calculationType: string | undefined,
  { Translate, currencyFormat, currencyFormatForRewards, pointFormat }: TargetFormats,
): string {
  const left = Math.max(dollarTarget - dollarSpend, 0);
  if (calculationType === units)
    return `${pointFormat(left)} ${Translate.Product_Campaign_Left_Units}`;
  if (calculationType === kilos)
    return `${pointFormat(left)} ${Translate.Product_Campaign_Left_Killo}`;
  const amount =
    calculationType === money
      ? currencyFormat(left, false, true)
      : currencyFormatForRewards(left, true);
  return `${amount} ${Translate.Opportunities_progress_bar_left_label}`;
}

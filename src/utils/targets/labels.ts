import { targetCalculationTypes } from '#/constants';
import { subtract } from '../decimals';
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

type MoneyFormat = Pick<TargetFormats, 'currencyFormatForRewards'>;

/** Money in whole units that a store has reached: never more than it has. */
export const writeReachedMoney = (amount: number, formats: MoneyFormat, asCases = true) =>
  formats.currencyFormatForRewards(Math.floor(amount), asCases);

/** Money in whole units that a store still lacks: who orders for so much has reached the target. */
export const writeMissingMoney = (amount: number, formats: MoneyFormat, asCases = true) =>
  formats.currencyFormatForRewards(Math.ceil(amount), asCases);

/** What a store has reached, for the left end of a plain bar. No more than the target asks for. */
export function getTopStartLabel(
  { dollarSpend, dollarTarget }: Figures,
  calculationType: string | undefined,
  formats: TargetFormats,
): string {
  const reached = Math.min(dollarSpend, dollarTarget || dollarSpend);
  return writeQuantity(reached, calculationType, formats) ?? writeReachedMoney(reached, formats);
}

/** What is still missing, for the right end of a plain bar. */
export function getProgressEndLabel(
  { dollarSpend, dollarTarget }: Figures,
  calculationType: string | undefined,
  formats: TargetFormats,
): string {
  const { Translate, currencyFormat, pointFormat } = formats;
  const left = Math.max(subtract(dollarTarget, dollarSpend), 0);
  // What is reached is written without its decimals, so they are still missing.
  const leftQuantity = pointFormat(Math.ceil(left));
  if (calculationType === units) return `${leftQuantity} ${Translate.Product_Campaign_Left_Units}`;
  if (calculationType === kilos) return `${leftQuantity} ${Translate.Product_Campaign_Left_Killo}`;
  const amount =
    calculationType === money
      ? currencyFormat(left, false, true)
      : writeMissingMoney(left, formats);
  return `${amount} ${Translate.Opportunities_progress_bar_left_label}`;
}

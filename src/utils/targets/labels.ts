import { targetCalculationTypes } from '#/constants';
import { subtract } from '../decimals';
import type { TargetFormats } from './sales-target';

const { dollarSpend: money, kilos, units } = targetCalculationTypes;

interface Figures {
  dollarSpend: number;
  dollarTarget: number;
}

/**
 * Formats an amount for targets that count units or kilos. Returns undefined for those that count
 * money.
 */
export function formatQuantity(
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

/** Formats an amount that a store has reached, rounded down to whole units. */
export const formatReachedMoney = (amount: number, formats: MoneyFormat, asCases = true) =>
  formats.currencyFormatForRewards(Math.floor(amount), asCases);

/**
 * Formats an amount that a store still lacks. It is rounded up, so that an order for this much
 * reaches the target.
 */
export const formatMissingMoney = (amount: number, formats: MoneyFormat, asCases = true) =>
  formats.currencyFormatForRewards(Math.ceil(amount), asCases);

/** Returns the label at the start of a simple bar: the reached amount, limited to the target's. */
export function getTopStartLabel(
  { dollarSpend, dollarTarget }: Figures,
  calculationType: string | undefined,
  formats: TargetFormats,
): string {
  const reached = Math.min(dollarSpend, dollarTarget || dollarSpend);
  return formatQuantity(reached, calculationType, formats) ?? formatReachedMoney(reached, formats);
}

/** Returns the label at the end of a simple bar: the missing amount. */
export function getProgressEndLabel(
  { dollarSpend, dollarTarget }: Figures,
  calculationType: string | undefined,
  formats: TargetFormats,
): string {
  const { Translate, currencyFormat, pointFormat } = formats;
  const left = Math.max(subtract(dollarTarget, dollarSpend), 0);
  // The reached amount is shown without decimals, so the missing one is rounded up.
  const leftQuantity = pointFormat(Math.ceil(left));
  if (calculationType === units) return `${leftQuantity} ${Translate.Product_Campaign_Left_Units}`;
  if (calculationType === kilos) return `${leftQuantity} ${Translate.Product_Campaign_Left_Killo}`;
  const amount =
    calculationType === money
      ? currencyFormat(left, false, true)
      : formatMissingMoney(left, formats);
  return `${amount} ${Translate.Opportunities_progress_bar_left_label}`;
}

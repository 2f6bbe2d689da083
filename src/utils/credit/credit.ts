import type { CreditRecord } from '#/api/endpoints/account';
import {
  CalculationType,
  CREDIT_BLOCK_Y,
  CREDIT_PERCENTAGE_WARNING,
  CREDIT_THRESHOLD,
  type CreditThreshold,
} from '#/constants';
import { handleCalculation } from '../decimals';

/** What the app keeps of a store's credit. */
export function formatCreditData(record?: CreditRecord | null) {
  if (!record) return null;
  return {
    limit: record.creditLimit,
    block: record.creditBlock,
    overdue: record.creditOverdue,
    available: record.creditAvailable,
    used: record.creditUsage,
    payerId: record.payerId,
    payerLevel: record.payerLevel,
    salesOrg: record.salesOrg,
    updatedDateTime: record.updatedDateTime,
    createdDateTime: record.createdDateTime,
    creditEndDate: record.creditEndDate,
    overdueInvoicesBlock: record.overdueBlock === 'Y',
  };
}

/** Whether nothing more can be bought on credit. */
export const isCreditBlocked = (credit: { block?: string | null } | null | undefined): boolean =>
  credit?.block?.toUpperCase() === CREDIT_BLOCK_Y;

export interface CreditUsage {
  creditUsage: CreditThreshold | null;
  /** Share of the credit that is used, such as "85%", or "all" once the whole credit is used. */
  percentUsage: string | null;
  parsedPercentUsage?: number;
}

const bands = [
  [CREDIT_PERCENTAGE_WARNING.PRIMARY, CREDIT_THRESHOLD.ALL],
  [CREDIT_PERCENTAGE_WARNING.SECONDARY, CREDIT_THRESHOLD.NINETY],
  [CREDIT_PERCENTAGE_WARNING.TERTIARY, CREDIT_THRESHOLD.EIGHTY],
] as const;

/** How much of its credit a store has used, with the band that colours and blocks follow. */
export function getCreditUsage(limit?: number | null, used?: number | null): CreditUsage {
  if (!limit || !used) return { creditUsage: null, percentUsage: null };
  const share = handleCalculation(used, limit, CalculationType.Divide);
  const percent = Math.floor(handleCalculation(share, 100, CalculationType.Multiply));
  const [, creditUsage] = bands.find(([least]) => percent >= least) ?? [0, CREDIT_THRESHOLD.NORMAL];
  return {
    creditUsage,
    percentUsage: creditUsage === CREDIT_THRESHOLD.ALL ? creditUsage : `${percent}%`,
    parsedPercentUsage: percent,
  };
}

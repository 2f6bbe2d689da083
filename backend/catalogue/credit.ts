import type { CreditRecord } from '../../src/types/account';
import type { StoreRecord } from '../../src/types/stores';
import type { BackendContext } from '../context';
import { categories } from './categories';
import { getToday } from './deliveries';
import { addUp, percentOf, toCents } from './money';
import { getUsedCredit } from './order-book';
import { getLimits } from './terms';

/**
 * Values that were set for a store through `/__demo/store`. They overwrite those from its contract
 * and orders.
 */
interface CreditChanges {
  creditLimit?: number;
  creditUsed?: number;
  creditOverdue?: number;
  payerLevel?: string;
}

type Debtor = StoreRecord & CreditChanges;

/** Returns a store's credit limit and the used amount. */
export function getCredit(context: BackendContext, store: Debtor) {
  const { creditLimit = getLimits(context.country, store.storeId).creditLimit, creditUsed } = store;
  return { limit: creditLimit, used: creditUsed ?? toCents(getUsedCredit(context, store)) };
}

export function describeCredit(context: BackendContext, store: Debtor): CreditRecord {
  const { creditOverdue = 0, payerLevel = 'N' } = store;
  const { limit, used } = getCredit(context, store);
  const now = getToday(context).toISOString();
  return {
    creditLimit: limit,
    creditBlock: store.creditBlock === 'yes' ? 'Y' : 'N',
    creditOverdue,
    creditAvailable: Math.max(0, addUp([limit, -used])),
    creditUsage: used,
    payerId: store.storeId,
    payerLevel,
    salesOrg: store.salesOrg,
    updatedDateTime: now,
    createdDateTime: now,
    overdueBlock: 'N',
  };
}

/** Returns the store's credit for each route, which has half of the limit. */
export function describeRouteCredit(context: BackendContext, store: Debtor) {
  const { limit } = getCredit(context, store);
  return Object.values(categories).map(({ id }) => ({
    routeTypeId: id,
    creditUsedAmount:
      store.creditUsed === undefined
        ? toCents(getUsedCredit(context, store, id))
        : percentOf(50, store.creditUsed),
    creditLimitAmount: percentOf(50, limit),
  }));
}

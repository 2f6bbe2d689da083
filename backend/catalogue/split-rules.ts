import { SplitType } from '../../src/constants';
import type { SplitRuleRecord } from '../../src/types/orders';

/**
 * The warehouses that deliver to each store, and the number of beverage cases from which they are a
 * separate order.
 */
export const splitRules: SplitRuleRecord[] = [
  {
    splitDecisionObjId: 'split-auckland',
    type: SplitType.INTERNAL_EXTERNAL,
    split: 'Y',
    isSplit: true,
    hasMoreThanBeverage: 4,
    internalWareHouseId: 'AKL1',
    externalWareHouseId: 'AKL7',
    postalCode: null,
  },
  {
    splitDecisionObjId: 'split-own-warehouse',
    type: SplitType.INTERNAL,
    split: 'N',
    isSplit: false,
    hasMoreThanBeverage: null,
    internalWareHouseId: '',
    externalWareHouseId: '',
    postalCode: null,
  },
];

import type { ProgressRecord, ProgressTask } from '../../src/api/endpoints/account';
import { TaskStatus } from '../../src/constants';
import type { StoreRecord } from '../../src/state/store/types';
import type { BackendContext } from '../context';
import { localise } from '../market';
import { changePoints } from '../points';
import { ownState } from '../state';
import { type BrandKey, brands } from './brands';
import { getToday } from './deliveries';
import { findGood } from './goods';
import { getOrders } from './order-book';

/** Cases of a brand to order until the end of the month. */
const tasks: [brand: BrandKey, cases: number][] = [
  ['crunela', 10],
  ['solara', 8],
  ['nutmere', 4],
  ['voltari', 6],
];
const tasksNeeded = 3;
const reward = 150;

/** Cases ordered this month, without those of this run when `isBefore` is set. */
function countCases(
  context: BackendContext,
  store: StoreRecord,
  brand: BrandKey,
  isBefore = false,
): number {
  const today = getToday(context);
  return getOrders(context, store)
    .filter(({ placedAt }) => placedAt.isSame(today, 'month'))
    .filter(({ fingerprint }) => !isBefore || fingerprint === undefined)
    .flatMap(({ record }) => record.items ?? [])
    .filter(({ id }) => findGood(id)?.brand === brand)
    .reduce((sum, { quantity = 0 }) => sum + quantity, 0);
}

function countDone(context: BackendContext, store: StoreRecord, isBefore = false): number {
  return tasks.filter(([brand, cases]) => countCases(context, store, brand, isBefore) >= cases)
    .length;
}

/** Stores that have had the reward of a month. */
const getPaid = ownState(() => new Set<string>());

function payReward(context: BackendContext, store: StoreRecord): void {
  const mark = `${store.storeId}/${getToday(context).format('YYYY-MM')}`;
  const paid = getPaid(context);
  const isNew = countDone(context, store, true) < tasksNeeded;
  if (!isNew || paid.has(mark) || countDone(context, store) < tasksNeeded) return;
  paid.add(mark);
  const title = 'Tasks of the month';
  changePoints(context, store, { points: reward, slug: 'reward-points::target-achieved', title });
}

/** What the store is to do next, and how far its orders of this month have got it. */
export function describeProgress(context: BackendContext, store: StoreRecord): ProgressRecord {
  payReward(context, store);
  return {
    threshold: tasksNeeded,
    thresholdCompletion: countDone(context, store),
    reward,
    displayEndDate: getToday(context).endOf('month').format('YYYY-MM-DD'),
    tasks: tasks.map(([brand, targetValue], index): ProgressTask => {
      const achieved = countCases(context, store, brand);
      const texts = localise(
        context.country,
        `Order ${targetValue} cases of ${brands[brand].name}`,
      );
      const open = achieved > 0 ? TaskStatus.IN_PROGRESS : TaskStatus.NEW;
      return {
        taskTypeId: index + 1,
        displayText: Object.fromEntries(
          Object.entries(texts).map(([code, wording]) => [code.toUpperCase(), wording]),
        ),
        progressLabel: 'HomeView_products',
        targetValue,
        achievedValue: Math.min(achieved, targetValue),
        taskStatus: achieved >= targetValue ? TaskStatus.COMPLETED : open,
      };
    }),
  };
}

import type { Dayjs } from 'dayjs';
import { CountrySiteId, getTimezone, WareHousesType } from '../../src/constants';
import type { DeliveryDateRecord } from '../../src/types/orders';
import type { StoreRecord } from '../../src/types/stores';
import dayjs from '../../src/utils/dates/dayjs';
import type { BackendContext } from '../context';
import { type CategoryKey, categories } from './categories';

/** When a category's products are delivered. */
interface Schedule {
  category: CategoryKey;
  /** Days of the week, from Sunday as 0. */
  days: number[];
  /** Hour of the previous day until which orders are accepted. */
  cutOff: number;
  warehouse: string;
}

const schedules: Schedule[] = [
  { category: 'snacks', days: [1, 2, 3, 4, 5], cutOff: 16, warehouse: WareHousesType.INTERNAL },
  { category: 'beverages', days: [2, 4, 6], cutOff: 14, warehouse: WareHousesType.EXTERNAL },
];

const daysAhead = 14;
const datesOffered = 3;

export function getToday({ country }: BackendContext): Dayjs {
  return dayjs().tz(getTimezone(CountrySiteId[country]));
}

/**
 * The month for which targets, tasks and bonuses count. It always began twelve days ago: with the
 * calendar's month the demo would show no progress on the first day and all of it on the last.
 */
export function getMonth(context: BackendContext): { start: Dayjs; end: Dayjs } {
  const today = getToday(context);
  return {
    start: today.subtract(12, 'day').startOf('day'),
    end: today.add(17, 'day').endOf('day'),
  };
}

function planRoute(
  context: BackendContext,
  store: StoreRecord,
  schedule: Schedule,
): DeliveryDateRecord[] {
  const now = getToday(context);
  const routeTypeId = categories[schedule.category].id;
  const locations = store.location ?? [];
  const location =
    locations.find(({ locationType }) => locationType === schedule.warehouse) ?? locations[0];
  const pad = (hour: number) => String(hour).padStart(2, '0');
  const isBeforeCutOff = now.hour() < schedule.cutOff;
  return Array.from({ length: daysAhead }, (_, index) => index + 1)
    .filter((days) => days > 1 || isBeforeCutOff)
    .map((days) => now.add(days, 'day'))
    .filter((date) => schedule.days.includes(date.day()))
    .slice(0, datesOffered)
    .map((date) => ({
      routeTypeId,
      deliveryDate: date.format('YYYY-MM-DD'),
      // Local time of the store, without an offset.
      orderCutOffTime: `${date.subtract(1, 'day').format('YYYY-MM-DD')}T${pad(schedule.cutOff)}:00:00`,
      cutoffTime: `${pad(schedule.cutOff)}:00`,
      leadTime: 24,
      routeType: schedule.category,
      routeId: `${location?.locationId ?? 'AKL1'}-${routeTypeId}`,
      locationId: location?.locationId,
    }));
}

/** Returns the next deliveries to the store, for each route. */
export function planDeliveries(context: BackendContext, store: StoreRecord): DeliveryDateRecord[] {
  return schedules.flatMap((schedule) => planRoute(context, store, schedule));
}

export function getNextDelivery(
  context: BackendContext,
  store: StoreRecord,
  routeTypeId: unknown,
): DeliveryDateRecord | undefined {
  const dates = planDeliveries(context, store);
  return dates.find((date) => date.routeTypeId === String(routeTypeId)) ?? dates[0];
}

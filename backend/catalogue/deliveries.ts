import type { Dayjs } from 'dayjs';
import { CountrySiteId, getTimezone, WareHousesType } from '../../src/constants';
import type { DeliveryDateRecord } from '../../src/types/orders';
import type { StoreRecord } from '../../src/types/stores';
import dayjs from '../../src/utils/dates/dayjs';
import type { BackendContext } from '../context';

import { type CategoryKey, categories } from './categories';

interface Tour {
  category: CategoryKey;
  /** Days of the week, from Sunday as 0. */
  days: number[];
  /** Hour of the previous day until which orders are accepted. */
  cutOff: number;
  warehouse: string;
}

const tours: Tour[] = [
  { category: 'snacks', days: [1, 2, 3, 4, 5], cutOff: 16, warehouse: WareHousesType.INTERNAL },
  { category: 'beverages', days: [2, 4, 6], cutOff: 14, warehouse: WareHousesType.EXTERNAL },
];

const daysAhead = 14;
const datesOffered = 3;

export function getToday({ country }: BackendContext): Dayjs {
  return dayjs().tz(getTimezone(CountrySiteId[country]));
}

/**
 * The month for which targets, tasks and bonuses count. It is not the calendar's, in which a store would
 * have done nothing on the first day and everything on the last: this one always began twelve days ago.
 */
export function getMonth(context: BackendContext): { start: Dayjs; end: Dayjs } {
  const today = getToday(context);
  return {
    start: today.subtract(12, 'day').startOf('day'),
    end: today.add(17, 'day').endOf('day'),
  };
}

function planTour(context: BackendContext, store: StoreRecord, tour: Tour): DeliveryDateRecord[] {
  const now = getToday(context);
  const routeTypeId = categories[tour.category].id;
  const locations = store.location ?? [];
  const location =
    locations.find(({ locationType }) => locationType === tour.warehouse) ?? locations[0];
  const pad = (hour: number) => String(hour).padStart(2, '0');
  const isBeforeCutOff = now.hour() < tour.cutOff;
  return Array.from({ length: daysAhead }, (_, index) => index + 1)
    .filter((days) => days > 1 || isBeforeCutOff)
    .map((days) => now.add(days, 'day'))
    .filter((date) => tour.days.includes(date.day()))
    .slice(0, datesOffered)
    .map((date) => ({
      routeTypeId,
      deliveryDate: date.format('YYYY-MM-DD'),
      // Local time of the store, without an offset.
      orderCutOffTime: `${date.subtract(1, 'day').format('YYYY-MM-DD')}T${pad(tour.cutOff)}:00:00`,
      cutoffTime: `${pad(tour.cutOff)}:00`,
      leadTime: 24,
      routeType: tour.category,
      routeId: `${location?.locationId ?? 'AKL1'}-${routeTypeId}`,
      locationId: location?.locationId,
    }));
}

/** Returns the next deliveries to the store, for each route. */
export function planDeliveries(context: BackendContext, store: StoreRecord): DeliveryDateRecord[] {
  return tours.flatMap((tour) => planTour(context, store, tour));
}

export function getNextDelivery(
  context: BackendContext,
  store: StoreRecord,
  routeTypeId: unknown,
): DeliveryDateRecord | undefined {
  const dates = planDeliveries(context, store);
  return dates.find((date) => date.routeTypeId === String(routeTypeId)) ?? dates[0];
}

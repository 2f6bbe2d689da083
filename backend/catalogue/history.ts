import { ORDER_MODE, ORDER_STATUS } from '../../src/constants';
import type { StoreRecord } from '../../src/state/store/types';
import type { BackendContext } from '../context';
import { type CategoryKey, categories } from './categories';
import { getToday } from './deliveries';
import type { Good } from './goods';
import { addUp, times } from './money';
import { createRecord, type KeptOrder, type OrderedLine } from './order-records';
import { estimatePoints } from './points';
import { getPrices } from './priced-products';
import { describeProduct } from './products';
import { createRandom, shuffle } from './random';
import { getAssortment } from './terms';
import { getShelf } from './warehouse';

const ordersKept = 30;
const daysBetween = 4;

/** What did not simply arrive, by place from the newest order on. */
const outcomes: Record<number, string> = {
  4: ORDER_STATUS.PARTIALLY_DELIVERED,
  8: ORDER_STATUS.CANCELLED,
  13: ORDER_STATUS.PARTIALLY_DELIVERED,
  19: ORDER_STATUS.REJECTED,
};
const returnPlace = 16;

/** Some orders were taken by the salesman at the counter. */
const isOffline = (place: number) => place % 3 === 2;

/** What a store pays for some cases of a product, at the prices of its contract. */
function quoteLine(context: BackendContext, storeId: string, good: Good, quantity: number) {
  const shelf = getShelf(context, storeId);
  const { discounted, tax } = getPrices(describeProduct(good, shelf), shelf);
  const line: OrderedLine = {
    id: good.id,
    quantity,
    subTotal: times(discounted, quantity),
    tax: times(tax, quantity),
    finalPrice: times(addUp([discounted, tax]), quantity),
  };
  return line;
}

/** The orders that a store has behind it, counted back from today. The newest one is on its way. */
export function createHistory(context: BackendContext, { storeId }: StoreRecord): KeptOrder[] {
  const random = createRandom(`history ${storeId}`);
  const assortment = getAssortment(storeId);
  const today = getToday(context);
  return Array.from({ length: ordersKept }, (_, place): KeptOrder => {
    const category: CategoryKey = place % 2 === 0 ? 'snacks' : 'beverages';
    const range = assortment.filter((good) => good.place.category === category);
    const picked = shuffle(range, random).slice(0, 4 + Math.floor(random() * 6));
    const isReturn = place === returnPlace;
    const lines = picked.map((good) => {
      const quantity = (good.pack.step ?? 1) * (1 + Math.floor(random() * 3));
      return { ...quoteLine(context, storeId, good, quantity), isReturn };
    });
    const placedAt = today
      .subtract(1 + place * daysBetween, 'day')
      .hour(10)
      .minute(place);
    const arrivesAt = placedAt.add(place === 0 ? 2 : 1, 'day').hour(11);
    const outcome = isReturn ? ORDER_STATUS.RETURN : (outcomes[place] ?? ORDER_STATUS.DELIVERED);
    const number = `45${storeId.slice(-4)}${String(ordersKept - place).padStart(4, '0')}`;
    const record = createRecord(context, {
      number,
      lines,
      routeTypeId: categories[category].id,
      orderType: isOffline(place) ? ORDER_MODE.OFFLINE : ORDER_MODE.ONLINE,
      expectedOn: arrivesAt.format('YYYY-MM-DD'),
      points: estimatePoints(addUp(lines.map(({ finalPrice }) => finalPrice))),
    });
    if (isReturn) record.isReturnOrder = true;
    // One product was missing on the van.
    const [missing] = record.items ?? [];
    if (missing && outcome === ORDER_STATUS.PARTIALLY_DELIVERED) {
      Object.assign(missing, { removeStatus: true, acceptedQuantity: 0, quantityFulfilled: 0 });
      record.totalNetPrice = addUp([record.totalPrice, -Number(missing.finalPrice)]);
    }
    return {
      record,
      storeId,
      placedAt,
      leavesAt: arrivesAt.hour(7),
      arrivesAt,
      outcome,
      total: Number(record.totalNetPrice),
      payment: isReturn ? 'cash' : 'credit',
      pointsToCome: arrivesAt.isAfter(today) ? Number(record.estimatedPoints) : 0,
    };
  });
}

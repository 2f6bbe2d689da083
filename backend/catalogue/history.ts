import type { Dayjs } from 'dayjs';
import { ORDER_MODE, ORDER_STATUS } from '../../src/constants';
import type { StoreRecord } from '../../src/state/store/types';
import type { BackendContext } from '../context';
import { type CategoryKey, categories } from './categories';
import { getToday } from './deliveries';
import { type Good, getLeastQuantity } from './goods';
import { addUp, times, toCents } from './money';
import { createRecord, type KeptOrder, type OrderedLine } from './order-records';
import { estimatePoints } from './points';
import { getPrices } from './priced-products';
import { describeProduct } from './products';
import { createRandom, shuffle } from './random';
import { getSize } from './size';
import { paysTax } from './taxes';
import { getAssortment, getDiscounts } from './terms';
import { getShelf } from './warehouse';

const daysBetween = 4;
/** Longer histories are denser, not older. */
const daysKept = 730;

/** What did not simply arrive, by place from the newest order on. */
const outcomes: Record<number, string> = {
  4: ORDER_STATUS.PARTIALLY_DELIVERED,
  9: ORDER_STATUS.CANCELLED,
  13: ORDER_STATUS.PARTIALLY_DELIVERED,
  19: ORDER_STATUS.REJECTED,
};
const returnPlace = 16;

type Change = (lines: OrderedLine[], added: Good) => OrderedLine[];

const missing = {
  removeStatus: true,
  acceptedQuantity: 0,
  quantityFulfilled: 0,
  subTotal: 0,
  finalNetPrice: 0,
};

/** What happened to the lines of some orders on the way to the store. */
const changes: Record<number, Change> = {
  // A promotion gave a product away.
  6: (lines, { id }) => [
    ...lines,
    { id, quantity: 1, subTotal: 0, tax: 0, finalPrice: 0, isGift: true },
  ],
  // One product was not on the van.
  4: ([first, ...others]) => (first ? [{ ...first, delivery: missing }, ...others] : others),
  // One was replaced by another one, and of the next the store sent a case back.
  13: ([first, second, ...others], { id }) => {
    if (!first || !second) return others;
    const quantity = second.quantity + 1;
    const rejected = { acceptedQuantity: second.quantity, rejectedQuantity: 1 };
    return [
      { ...first, delivery: missing },
      { ...first, id, delivery: { additionalItemStatus: true, IsReplacementProduct: true } },
      { ...second, quantity, delivery: rejected },
      ...others,
    ];
  },
};

/** What else the records of some orders say. */
const remarks: Record<number, Partial<KeptOrder['record']>> = {
  9: { cancellationReason: 'The store was closed on the delivery day' },
  19: { cancellationReason: 'Nobody could take the delivery' },
};

/** Most orders come from the app; others were taken by phone, or by the salesman at the counter. */
function getOrderType(place: number): string {
  if (place % 3 !== 2) return ORDER_MODE.ONLINE;
  return place % 2 === 0 ? ORDER_MODE.SALESREP : ORDER_MODE.OFFLINE;
}

/** What a store pays for some cases of a product, at the prices of its contract. */
function quoteLine(context: BackendContext, storeId: string, good: Good, quantity: number) {
  const shelf = getShelf(context, storeId);
  const { discounted, tax } = getPrices(describeProduct(good, shelf), shelf);
  // To the cent, so that the lines add up to the total as they are read.
  const subTotal = toCents(times(discounted, quantity));
  const taxes = toCents(times(tax, quantity));
  const line: OrderedLine = {
    id: good.id,
    quantity,
    subTotal,
    tax: taxes,
    finalPrice: paysTax(context.country) ? addUp([subTotal, taxes]) : subTotal,
  };
  return line;
}

/** What all orders of a store have in common. */
interface Past {
  storeId: string;
  today: Dayjs;
  assortment: readonly Good[];
  orders: number;
  random: () => number;
}

function createOrder(context: BackendContext, place: number, past: Past): KeptOrder {
  const { storeId, today, assortment, orders, random } = past;
  const category: CategoryKey = place % 2 === 0 ? 'snacks' : 'beverages';
  const range = assortment.filter((good) => good.place.category === category);
  const shuffled = shuffle(range, random);
  const count = 4 + Math.floor(random() * 6);
  const isReturn = place === returnPlace;
  const ordered = shuffled.slice(0, count).map((good) => {
    const quantity = getLeastQuantity(good) + (good.pack.step ?? 1) * Math.floor(random() * 3);
    return { ...quoteLine(context, storeId, good, quantity), isReturn };
  });
  const added = shuffled[count];
  const lines = (added && changes[place]?.(ordered, added)) ?? ordered;
  const placedAt = today
    .subtract(1 + Math.floor(place * Math.min(daysBetween, daysKept / orders)), 'day')
    .hour(10)
    .minute(59 - (place % 60));
  const arrivesAt = placedAt.add(place === 0 ? 2 : 1, 'day').hour(11);
  const number = `45${storeId.slice(-4)}${String(orders - place).padStart(4, '0')}`;
  const record = createRecord(context, {
    number,
    lines,
    routeTypeId: categories[category].id,
    orderType: getOrderType(place),
    expectedOn: arrivesAt.format('YYYY-MM-DD'),
    points: estimatePoints(context.country, addUp(lines.map(({ finalPrice }) => finalPrice))),
    promotionPoints: place % 5 === 1 ? 60 : 0,
  });
  return {
    record: Object.assign(record, remarks[place]),
    storeId,
    placedAt,
    leavesAt: arrivesAt.hour(7),
    arrivesAt,
    outcome: isReturn ? ORDER_STATUS.RETURN : (outcomes[place] ?? ORDER_STATUS.DELIVERED),
    total: record.totalNetPrice,
    voucher: 0,
    payment: isReturn ? 'cash' : 'credit',
    pointsToCome: arrivesAt.isAfter(today) ? Number(record.estimatedPoints) : 0,
  };
}

/**
 * The orders that a store has behind it, counted back from today. The newest one is on its way. A store
 * that is welcomed has none.
 */
export function createHistory(context: BackendContext, { storeId }: StoreRecord): KeptOrder[] {
  if (getDiscounts(storeId).welcomeDiscount > 0) return [];
  const { orders } = getSize(context);
  const past: Past = {
    storeId,
    today: getToday(context),
    assortment: getAssortment(storeId),
    orders,
    random: createRandom(`history ${storeId}`),
  };
  return Array.from({ length: orders }, (_, place) => createOrder(context, place, past));
}

import type { Dayjs } from 'dayjs';
import {
  type CountryName,
  ORDER_STATUS,
  pointDisplayTypes,
  TARGET_ORDER_TYPE,
  targetCalculationTypes,
  targetTypes,
} from '../../src/constants';
import type { AssociatedTarget, SalesTarget, SalesTargetStep } from '../../src/types/activities';
import type { StoreRecord } from '../../src/types/stores';
import type { BackendContext } from '../context';
import { localise, toLocalMoney } from '../market';
import { changePoints } from '../points';
import { routeState } from '../state';
import { type BrandKey, brands, getBrandId } from './brands';
import { getMonth } from './deliveries';
import { translateEarningText } from './earning-texts';
import { addUp, toCents } from './money';
import { getOrders } from './order-book';
import {
  findRangeProduct,
  getContent,
  getExternalId,
  type RangeProduct,
  rangeProducts,
} from './range';

interface Target {
  id: number;
  type: string;
  title: string;
  text: string;
  /** The only brand that counts for a product target. */
  brand?: BrandKey;
  /** Set for targets that count units or kilos instead of money. */
  counts?: 'units' | 'kilos';
  /** The amounts to order, in dollars, with the points for each step. */
  steps: [amount: number, points: number][];
  /** The amount of another brand that the store must order too, in dollars. */
  prerequisite?: { brand: BrandKey; amount: number };
  period: 'month' | 'quarter';
  needsJoining?: boolean;
  colour: string;
}

const targets: Target[] = [
  {
    id: 8001,
    type: targetTypes.monthlyTarget,
    title: 'Monthly target',
    text: 'Order for $4,000 this month, whatever your customers like.',
    steps: [[4000, 400]],
    period: 'month',
    colour: '#005cbc',
  },
  {
    id: 8002,
    type: targetTypes.monthlyTargetLayered,
    title: 'Step by step',
    text: 'Every step of this month earns more points.',
    steps: [
      [1500, 50],
      [3000, 100],
      [6000, 250],
    ],
    period: 'month',
    colour: '#117d9f',
  },
  {
    id: 8003,
    type: targetTypes.productTarget,
    title: 'Crunela champion',
    text: 'Order Crunela for $600 this quarter. All flavours and sizes count.',
    brand: 'crunela',
    steps: [[600, 200]],
    period: 'quarter',
    colour: '#9a5b00',
  },
  {
    id: 8004,
    type: targetTypes.productTarget,
    title: 'Pacera challenge',
    text: 'Join, then order Pacera sports drinks for $400 this quarter.',
    brand: 'pacera',
    steps: [[400, 150]],
    period: 'quarter',
    needsJoining: true,
    colour: '#0f5fae',
  },
  {
    id: 8005,
    type: targetTypes.layeredTarget,
    title: 'Brelta ladder',
    text: 'Three steps with Brelta. The points of all steps add up.',
    brand: 'brelta',
    steps: [
      [300, 60],
      [700, 120],
      [1200, 200],
    ],
    period: 'quarter',
    colour: '#b3261e',
  },
];

/** Targets for the store that demonstrates rarer types. */
const rarerTargets: Target[] = [
  {
    id: 8011,
    type: targetTypes.MonthlyPrerequisiteTarget,
    title: 'Crunela first',
    text: 'Order Crunela for $150 and reach $3,000 this month.',
    prerequisite: { brand: 'crunela', amount: 150 },
    steps: [[3000, 300]],
    period: 'month',
    colour: '#9a5b00',
  },
  {
    id: 8012,
    type: targetTypes.prerequisiteTarget,
    title: 'Solara and Nutmere',
    text: 'Two brands that sell well together.',
    brand: 'nutmere',
    prerequisite: { brand: 'solara', amount: 200 },
    steps: [[300, 180]],
    period: 'quarter',
    colour: '#7a4a22',
  },
  {
    id: 8013,
    type: targetTypes.productTarget,
    title: 'Water for everyone',
    text: 'Every bottle of Aorani counts.',
    brand: 'aorani',
    counts: 'units',
    steps: [[1500, 120]],
    period: 'quarter',
    colour: '#1f6fae',
  },
  {
    id: 8014,
    type: targetTypes.productTarget,
    title: 'Chips by the kilo',
    text: 'Order Crunela in any size.',
    brand: 'crunela',
    counts: 'kilos',
    steps: [[5, 90]],
    period: 'quarter',
    colour: '#9a5b00',
  },
];

/** Returns true for the store that demonstrates rarer types of targets. */
export const hasRareTargets = ({ storeId }: StoreRecord) => storeId === '500121';

function inLocalMoney(country: CountryName, target: Target): Target {
  const { counts, prerequisite, steps } = target;
  return {
    ...target,
    prerequisite: prerequisite && {
      ...prerequisite,
      amount: toLocalMoney(country, prerequisite.amount),
    },
    steps: counts
      ? steps
      : steps.map(([dollars, points]) => [toLocalMoney(country, dollars), points]),
  };
}

/** Targets that stores have joined, and steps that were already paid. */
const getProgress = routeState(() => ({ joined: new Set<string>(), paid: new Set<string>() }));

const toKey = (storeId: string, ...parts: (string | number)[]) => [storeId, ...parts].join('/');

function getPeriod(
  context: BackendContext,
  { period }: Pick<Target, 'period'>,
): { start: Dayjs; end: Dayjs } {
  const { start, end } = getMonth(context);
  return { start: start.subtract(period === 'quarter' ? 60 : 0, 'day'), end };
}

/** Orders with these statuses don't count. */
const ignoredStatuses: readonly string[] = [
  ORDER_STATUS.CANCELLED,
  ORDER_STATUS.REJECTED,
  ORDER_STATUS.RETURN,
];

/** Units or kilos in one case of a product. */
const measures = {
  units: ({ pack }: RangeProduct) => pack.perCase,
  kilos: (product: RangeProduct) => (getContent(product) * product.pack.perCase) / 1000,
};

/**
 * Returns the amount ordered during the target's period. With `isBefore`, orders since the backend
 * started don't count.
 */
function getSpend(
  context: BackendContext,
  store: StoreRecord,
  target: Pick<Target, 'brand' | 'counts' | 'period'>,
  isBefore = false,
): number {
  const { start } = getPeriod(context, target);
  const isWanted = (product: RangeProduct | undefined) =>
    !target.brand || product?.brand === target.brand;
  const items = getOrders(context, store)
    .filter(
      ({ placedAt, finalStatus }) =>
        placedAt.isAfter(start) && !ignoredStatuses.includes(finalStatus),
    )
    .filter(({ isSent }) => !isBefore || !isSent)
    .flatMap(({ record }) => record.items ?? [])
    .filter(({ id }) => isWanted(findRangeProduct(id)));
  const measure = target.counts && measures[target.counts];
  const amounts = items.map(({ finalPrice, id, quantity }) => {
    if (!measure) return Number(finalPrice);
    const product = findRangeProduct(id);
    return product ? measure(product) * Number(quantity) : 0;
  });
  return toCents(addUp(amounts));
}

/** Returns the amount that was ordered for the prerequisite. */
const getPrerequisiteSpend = (
  context: BackendContext,
  store: StoreRecord,
  { prerequisite, period }: Target,
  isBefore = false,
) => getSpend(context, store, { brand: prerequisite?.brand, period }, isBefore);

function countReached(
  context: BackendContext,
  store: StoreRecord,
  target: Target,
  isBefore = false,
): number {
  const { prerequisite, steps } = target;
  if (
    prerequisite &&
    getPrerequisiteSpend(context, store, target, isBefore) < prerequisite.amount
  ) {
    return 0;
  }
  const spend = getSpend(context, store, target, isBefore);
  return steps.filter(([amount]) => spend >= amount).length;
}

const sumPoints = (steps: Target['steps']) => steps.reduce((sum, [, points]) => sum + points, 0);

/** Steps that were reached since the backend started are paid when the targets are requested. */
function payReached(context: BackendContext, store: StoreRecord, target: Target): void {
  const { joined, paid } = getProgress(context);
  if (target.needsJoining && !joined.has(toKey(store.storeId, target.id))) return;
  const before = countReached(context, store, target, true);
  const now = countReached(context, store, target);
  for (const [index, [amount, points]] of target.steps.entries()) {
    const stepKey = toKey(store.storeId, target.id, amount);
    if (index < before || index >= now || paid.has(stepKey)) continue;
    paid.add(stepKey);
    changePoints(context, store, {
      points,
      slug: 'reward-points::target-achieved',
      title: { en: target.title, ...translateEarningText(context.country, target.title) },
    });
  }
}

const listIds = (brand: BrandKey) =>
  rangeProducts.filter((product) => product.brand === brand).map((product) => product.id);

function describeTarget(context: BackendContext, store: StoreRecord, target: Target): SalesTarget {
  const {
    brand,
    colour,
    counts,
    id,
    needsJoining = false,
    prerequisite,
    steps,
    text,
    title,
    type,
  } = target;
  const { country, url } = context;
  const { start, end } = getPeriod(context, target);
  const reached = countReached(context, store, target);
  const table: SalesTargetStep[] = steps.map(([dollarTarget, pointsToAward]) => ({
    dollarTarget,
    pointsToAward,
  }));
  // The service sends the steps of layered targets in a list of lists.
  const isNested = type === targetTypes.layeredTarget || type === targetTypes.monthlyTargetLayered;
  const isoStart = start.format('YYYY-MM-DD');
  const isoEnd = end.format('YYYY-MM-DD');
  const image = `${url}/media/targets/${brand ?? 'all'}.webp`;
  return {
    salesTargetId: id,
    type,
    title: translateEarningText(country, title),
    excerpt: translateEarningText(country, text),
    content: translateEarningText(country, text),
    terms: translateEarningText(
      country,
      'Orders count on the day on which you place them. Cancelled ones do not.',
    ),
    pointsToAward: sumPoints(steps),
    pointsAwarded: sumPoints(steps.slice(0, reached)),
    pointsToAwardRef: sumPoints(steps),
    dollarTarget: steps.at(-1)?.[0],
    dollarSpend: getSpend(context, store, target),
    activeStartDate: isoStart,
    activeEndDate: isoEnd,
    displayStartDate: isoStart,
    displayEndDate: isoEnd,
    requireOptIn: needsJoining,
    optedIn: !needsJoining || getProgress(context).joined.has(toKey(store.storeId, id)),
    tierTable: isNested ? [table] : table,
    tierAchieved: reached,
    ...(brand && {
      category: localise(country, brands[brand].name),
      product: listIds(brand),
      productsRuleMode: 'include',
      categories: [getBrandId(brand)],
    }),
    ...(prerequisite && {
      childCategoryName: localise(country, brands[prerequisite.brand].name),
      prerequisiteTargets: {
        category: localise(country, brands[prerequisite.brand].name),
        // All products count for a monthly target, including those of the prerequisite's brand.
        product: brand && listIds(prerequisite.brand),
        dollarTarget: prerequisite.amount,
        dollarSpend: getPrerequisiteSpend(context, store, target),
      },
    }),
    images: [{ id: 'background', image, optIn: false }],
    design: {
      backgroundColor: colour,
      buttonBackgroundColor: '#ffffff',
      textColor: '#ffffff',
      buttonTextColor: colour,
    },
    pointDisplay: pointDisplayTypes.individual,
    orderTypes: [TARGET_ORDER_TYPE.ONLINE, TARGET_ORDER_TYPE.OFFLINE],
    isPlatformOnly: false,
    // Targets without a type count money.
    calculationType: counts && targetCalculationTypes[counts],
  };
}

export function listTargets(context: BackendContext, store: StoreRecord): SalesTarget[] {
  const storeTargets = hasRareTargets(store) ? rarerTargets : targets;
  const local = storeTargets.map((target) => inLocalMoney(context.country, target));
  for (const target of local) payReached(context, store, target);
  return local.map((target) => describeTarget(context, store, target));
}

/**
 * Returns the targets that only count some products, in the format of the perfect store's service.
 */
export function listProductTargets(
  context: BackendContext,
  store: StoreRecord,
): AssociatedTarget[] {
  return listTargets(context, store)
    .filter(({ product }) => product)
    .map((target) => ({
      id: target.salesTargetId,
      targetType: target.type,
      targetName: target.title,
      targetDescription: target.excerpt,
      targetActiveStartDate: target.activeStartDate,
      targetActiveEndDate: target.activeEndDate,
      targetDisplayEndDate: target.displayEndDate,
      pointsToEarn: target.pointsToAward,
      dollarSpend: target.dollarSpend,
      dollarTarget: target.dollarTarget,
      requireOptIn: target.requireOptIn,
      optedIn: target.optedIn,
      pointDisplay: target.pointDisplay,
      product: target.product?.map((id) => getExternalId(Number(id))),
      extraFields: {
        category: target.category,
        calculationType: target.calculationType,
        prerequisiteTargets: target.prerequisiteTargets,
        targetImage: target.images?.[0]?.image,
        tierTable: target.tierTable?.flat(),
      },
    }));
}

export function joinTarget(context: BackendContext, store: StoreRecord, id: string) {
  const target = [...targets, ...rarerTargets].find((candidate) => String(candidate.id) === id);
  if (!target) return undefined;
  getProgress(context).joined.add(toKey(store.storeId, target.id));
  return { salesTargetId: target.id, optedIn: true };
}

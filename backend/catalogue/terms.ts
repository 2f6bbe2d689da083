import type { CountryName } from '../../src/constants';
import { toLocalMoney } from '../market';
import { categories, type SubCategoryKey } from './categories';
import { createRandom, shuffle } from './random';
import { type RangeProduct, rangeProducts } from './range';

/** The agreements between the manufacturer and a store, in dollars. */
interface StoreTerms {
  /** Percents off the list price, by sub-category. */
  contract: Partial<Record<SubCategoryKey, number>>;
  /** Percentage off everything in a new store's first order. */
  welcomeDiscount: number;
  creditLimit: number;
  /** Maximum amount of the store's orders per day. */
  dailyLimit: number;
  /** Minimum amount of an order, by route. */
  minimumOrder: Record<string, number>;
}

const defaultTerms: StoreTerms = {
  contract: {},
  welcomeDiscount: 0,
  creditLimit: 6000,
  dailyLimit: 12_000,
  minimumOrder: { [categories.snacks.id]: 80, [categories.beverages.id]: 100 },
};

const terms: Record<string, Partial<StoreTerms>> = {
  '500120': {
    contract: { potatoChips: 4, cornSnacks: 4, softDrinks: 3, chocolate: 2 },
    creditLimit: 15_000,
  },
  '500121': { welcomeDiscount: 5, creditLimit: 8000 },
};

const findTerms = (storeId: string): StoreTerms => ({ ...defaultTerms, ...terms[storeId] });

export function getDiscounts(storeId: string): Pick<StoreTerms, 'contract' | 'welcomeDiscount'> {
  return findTerms(storeId);
}

/** The store's limits in the money of the country. */
export function getLimits(country: CountryName, storeId: string) {
  const { creditLimit, dailyLimit, minimumOrder } = findTerms(storeId);
  const minimums = Object.entries(minimumOrder);
  return {
    creditLimit: toLocalMoney(country, creditLimit),
    dailyLimit: toLocalMoney(country, dailyLimit),
    minimumOrder: Object.fromEntries(
      minimums.map(([route, dollars]) => [route, toLocalMoney(country, dollars)]),
    ),
  };
}

/** The products that a store buys again and again, its favourites first. */
export function getAssortment(storeId: string): RangeProduct[] {
  const popular = [...rangeProducts].sort((a, b) => a.displayOrder - b.displayOrder).slice(0, 130);
  return shuffle(popular, createRandom(storeId)).slice(0, 48);
}

import { ActivitySlugTypes } from '../src/constants';
import type { StoreRecord } from '../src/types/stores';
import type { BackendContext } from './context';
import type { Wording } from './market';
import { routeState } from './state';

/** Factors for activity points, at the loyalty tier of the demo's stores. */
const multipliers: Record<string, number> = {
  'survey-delivery': 2,
  'survey-flavours': 1.5,
  [ActivitySlugTypes.LuckyGameActivity]: 2,
};

/**
 * Returns the factors for activity points. They only apply in Mexico, where the app multiplies the
 * points itself.
 */
export const listMultipliers = ({ country }: Pick<BackendContext, 'country'>) =>
  country === 'Mexico'
    ? Object.entries(multipliers).map(([slug, multiplier]) => ({ slug, multiplier }))
    : [];

/** Returns the points that a store earns for an activity. */
export function multiplyPoints(context: BackendContext, slug: string, points: number): number {
  const multiplier = listMultipliers(context).find((one) => one.slug === slug)?.multiplier ?? 1;
  return Math.floor(points * multiplier);
}

export interface PointsChange {
  storeId: string;
  /** Points of the change; below 0 for points that were spent. */
  points: number;
  /** The reason, as named in the history: one of `ActivitySlugTypes` or "reward-points::...". */
  slug: string;
  title: Wording;
  created: string;
  balance: number;
}

/** The changes of the points, newest first. */
export const getPointsHistory = routeState((): PointsChange[] => []);

interface Change {
  points: number;
  slug: string;
  title: Wording;
  /** The balance that changes: points from orders, or from activities. */
  kind?: 'loyalty' | 'engagement';
}

/**
 * Adds points to a store, or deducts them, and saves the change in the history. Returns the new
 * balance.
 */
export function changePoints(
  context: BackendContext,
  store: StoreRecord,
  { points, slug, title, kind = 'loyalty' }: Change,
): number {
  const balance = (store.points ?? 0) + points;
  store.points = balance;
  store.pointsSummary = {
    ...store.pointsSummary,
    [kind]: (store.pointsSummary?.[kind] ?? 0) + points,
  };
  const created = new Date().toISOString();
  const { storeId } = store;
  getPointsHistory(context).unshift({ storeId, points, slug, title, created, balance });
  return balance;
}

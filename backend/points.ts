import { ActivitySlugTypes } from '../src/constants';
import type { StoreRecord } from '../src/state/store/types';
import type { BackendContext } from './context';
import type { Wording } from './market';
import { routeState } from './state';

/** What the step of the loyalty programme that the demo's stores have reached does to points. */
const multipliers: Record<string, number> = {
  'survey-delivery': 2,
  'survey-flavours': 1.5,
  [ActivitySlugTypes.LuckyGameActivity]: 2,
};

/** The multipliers of points. Only in Mexico are points sent plain, for the app to multiply. */
export const listMultipliers = ({ country }: Pick<BackendContext, 'country'>) =>
  country === 'Mexico'
    ? Object.entries(multipliers).map(([slug, multiplier]) => ({ slug, multiplier }))
    : [];

/** The points that a store gets for an activity. */
export function multiplyPoints(context: BackendContext, slug: string, points: number): number {
  const multiplier = listMultipliers(context).find((one) => one.slug === slug)?.multiplier ?? 1;
  return Math.floor(points * multiplier);
}

export interface PointsChange {
  storeId: string;
  /** Points of the change; below 0 for points that were spent. */
  points: number;
  /** What they are for, as the history names it: one of `ActivitySlugTypes` or "reward-points::...". */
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
  kind?: 'loyalty' | 'engagement';
}

/** Adds to a store's points, or takes from them, and notes it in the history. Gives the balance. */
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

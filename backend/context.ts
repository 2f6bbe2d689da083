import type { Hono } from 'hono';
import type { CountryName } from '../src/constants';
import type { ContentItem } from '../src/types/content';
import type { DemoState } from './state';

/** The parameters of every route module. */
export interface BackendContext {
  /** Read it again in each request: a reset puts another record here. */
  state: DemoState;
  readonly country: CountryName;
  /** The backend's own address, without a trailing slash. */
  url: string;
  /** Route modules with items for a store's content, such as promotions, add a function here. */
  readonly storeContent: ((storeId: string) => ContentItem[])[];
}

/** Each file in routes/ defines a group of endpoints of one service. */
export type RouteModule = (app: Hono, context: BackendContext) => void;

import type { Hono } from 'hono';
import type { DemoState } from './state';

/** What every route file gets: the one place of the backend's data, replaced as a whole on a reset. */
export interface BackendContext {
  /** Read it anew in each request: a reset puts another record here. */
  state: DemoState;
}

/** One file under routes/ answers one group of endpoints of one service. */
export type RouteModule = (app: Hono, context: BackendContext) => void;

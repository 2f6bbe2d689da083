import type { CountryName } from '../src/constants';
import type { StoreRecord } from '../src/types/stores';
import { createUsers, type DemoUser, fitPhones, fitStorePhone } from './accounts';
import { createChainOwners } from './chains';
import type { BackendContext } from './context';
import type { Fault } from './failure-injection';
import { createOpenStores, createRegisteredOwner } from './open-stores';

export interface Session {
  userId: string;
  accessToken: string;
  refreshToken: string;
  expiresAt: number;
}

/**
 * The data that all services share. A service's own data is in its route file, in a `routeState`.
 */
export interface DemoState {
  users: DemoUser[];
  /** Stores without a user yet. */
  openStores: StoreRecord[];
  /** Open sessions by access token. */
  sessions: Map<string, Session>;
  faults: Fault[];
  /** Functions that each release a request that is held by an injected failure. */
  heldCalls: Set<() => void>;
  /** Feature flags and configuration entries that were changed through `/__demo/flag`. */
  overrides: Map<string, unknown>;
}

export function createDemoState(country: CountryName): DemoState {
  const users = [...createUsers(), ...createChainOwners(), createRegisteredOwner(country)];
  return {
    users: users.map((user) => fitPhones(country, user)),
    openStores: createOpenStores(country).map((store) => fitStorePhone(country, store)),
    sessions: new Map(),
    faults: [],
    heldCalls: new Set(),
    overrides: new Map(),
  };
}

/**
 * Creates the state of a route file. It is initialized on first use, and again after a reset.
 *
 *     const getCarts = routeState(() => new Map<string, Cart>());
 *     app.get('/bff/:version/carts', (c) => c.json([...getCarts(context).values()]));
 */
export function routeState<State extends object>(
  create: (context: BackendContext) => State,
): (context: BackendContext) => State {
  const states = new WeakMap<DemoState, State>();
  return (context) => {
    const existing = states.get(context.state);
    if (existing) return existing;
    const state = create(context);
    states.set(context.state, state);
    return state;
  };
}

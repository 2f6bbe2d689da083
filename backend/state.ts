import type { CountryName } from '../src/constants';
import type { StoreRecord } from '../src/state/store/types';
import { createUsers, type DemoUser, fitPhones, fitStorePhone } from './accounts';
import { createChainOwners } from './chains';
import type { BackendContext } from './context';
import type { Fault } from './faults';
import { createOpenStores, createRegisteredOwner } from './open-stores';

export interface Session {
  userId: string;
  accessToken: string;
  refreshToken: string;
  expiresAt: number;
}

/** What all services know. A service's own data stays in its route file, kept by `routeState`. */
export interface DemoState {
  users: DemoUser[];
  /** Stores without a user yet. */
  openStores: StoreRecord[];
  /** Open sessions by access token. */
  sessions: Map<string, Session>;
  faults: Fault[];
  /** Functions that each let one call go on that a fault holds back. */
  heldCalls: Set<() => void>;
  /** Feature flags and configuration entries that somebody switched by hand. */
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
 * State of one route file: made when it is first asked for, and again after a reset.
 *
 *     const getCarts = ownState(() => new Map<string, Cart>());
 *     app.get('/bff/:version/carts', (c) => c.json([...getCarts(context).values()]));
 */
export function routeState<State extends object>(
  create: (context: BackendContext) => State,
): (context: BackendContext) => State {
  const states = new WeakMap<DemoState, State>();
  return (context) => {
    const known = states.get(context.state);
    if (known) return known;
    const state = create(context);
    states.set(context.state, state);
    return state;
  };
}

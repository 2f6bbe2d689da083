import type { CountryName } from '../src/constants';
import { createUsers, type DemoUser } from './accounts';

export interface Session {
  userId: string;
  accessToken: string;
  refreshToken: string;
  expiresAt: number;
}

/** What a chosen call does instead of its work. */
export interface Fault {
  method?: string;
  /** Part of the path, such as "/orders". */
  path: string;
  /** How many calls it hits; absent means all until the next reset. */
  times?: number;
  /** Milliseconds to wait before the answer, or before the call goes on as usual. */
  delay?: number;
  status?: number;
  body?: unknown;
  /** The connection ends without an answer. */
  drop?: boolean;
}

/** Everything that the backend keeps between two requests. */
export interface DemoState {
  users: DemoUser[];
  /** By access token. */
  sessions: Map<string, Session>;
  /** Authorisation codes of the provider's sign-in page, used once. */
  signInCodes: Map<string, { userId: string; challenge: string; redirectUri: string }>;
  /** Wrong one-time codes by user name; three lock it. */
  wrongCodes: Map<string, number>;
  faults: Fault[];
  /** Feature flags and configuration entries that somebody switched by hand. */
  overrides: Map<string, unknown>;
}

export function createDemoState(country: CountryName): DemoState {
  return {
    users: createUsers(country),
    sessions: new Map(),
    signInCodes: new Map(),
    wrongCodes: new Map(),
    faults: [],
    overrides: new Map(),
  };
}

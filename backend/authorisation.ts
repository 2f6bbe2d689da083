import type { Context } from 'hono';
import { HTTPException } from 'hono/http-exception';
import { responseStatus } from '../src/constants';
import type { StoreRecord } from '../src/state/store/types';
import type { DemoUser } from './accounts';
import type { BackendContext } from './context';

export type Body = Record<string, unknown>;

/** A response in the form in which the real services refuse. */
export function httpError(
  status: 400 | 401 | 403 | 404 | 422 | 500,
  errorCode: string,
  msg: string,
) {
  return new HTTPException(status, { res: Response.json({ errorCode, msg }, { status }) });
}

/** The record that was sent. Without one the call ends here with a 400. */
export async function parseBody(c: Context): Promise<Body> {
  const body: unknown = await c.req.json();
  if (typeof body === 'object' && body !== null && !Array.isArray(body)) return body as Body;
  throw httpError(400, 'BAD_REQUEST', 'The body is not a record');
}

/** The user who sent the request. Without a good token the call ends here with a 401. */
export function requireUser(c: Context, { state }: BackendContext): DemoUser {
  const token = c.req.header('authorization')?.replace(/^Bearer /, '') ?? '';
  const session = state.sessions.get(token);
  if (!session) throw httpError(401, responseStatus.JWT_TOKEN_NOT_VALID_119, 'Unknown token');
  if (session.expiresAt <= Date.now()) {
    throw httpError(401, responseStatus.ACCESS_TOKEN_EXPIRED_CODE_118, 'Expired token');
  }
  const user = state.users.find((candidate) => candidate.id === session.userId);
  if (!user) throw httpError(401, responseStatus.JWT_TOKEN_NOT_VALID_119, 'Unknown user');
  return user;
}

/**
 * The store that the request is made for: one of the user's own, named by the header, the query or
 * the caller; the default one when none is named.
 */
export function requireStore(
  c: Context,
  context: BackendContext,
  wanted = c.req.header('storeId') ?? c.req.query('storeId'),
): StoreRecord {
  const stores = requireUser(c, context).customer.contact ?? [];
  const store = stores.find(({ storeId, default: isDefault }) =>
    wanted ? storeId === wanted : isDefault,
  );
  if (!store) {
    throw httpError(
      403,
      responseStatus.API_ACCESS_PERMISSION_ERROR_120,
      'Not a store of this user',
    );
  }
  return store;
}

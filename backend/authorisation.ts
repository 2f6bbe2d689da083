import type { Context } from 'hono';
import { HTTPException } from 'hono/http-exception';
import { responseStatus } from '../src/constants';
import type { StoreRecord } from '../src/types/stores';
import type { DemoUser } from './accounts';
import type { BackendContext } from './context';

export type Body = Record<string, unknown>;

/** Creates an error response in the format of the real services. */
export function httpError(
  status: 400 | 401 | 403 | 404 | 422 | 500,
  errorCode: string,
  msg: string,
) {
  return new HTTPException(status, { res: Response.json({ errorCode, msg }, { status }) });
}

/** Returns the request's body. Throws a 400 unless it is a record. */
export async function parseBody(c: Context): Promise<Body> {
  const body: unknown = await c.req.json();
  if (typeof body === 'object' && body !== null && !Array.isArray(body)) return body as Body;
  throw httpError(400, 'BAD_REQUEST', 'The body is not a record');
}

/** Returns the user who has sent the request. Throws a 401 without a valid token. */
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
 * Returns the store of the request, which must belong to the user. It comes from the header, the
 * query or the caller; otherwise it is the default store.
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

import type { Context } from 'hono';
import { HTTPException } from 'hono/http-exception';
import { responseStatus } from '../src/constants';
import type { DemoUser } from './accounts';
import type { BackendContext } from './context';

/** An answer in the form in which the real services refuse. */
export function refusal(status: 400 | 401 | 403 | 404 | 422 | 500, errorCode: string, msg: string) {
  return new HTTPException(status, { res: Response.json({ errorCode, msg }, { status }) });
}

/** Who sent the request. Without a good token the call ends here with a 401. */
export function requireUser(c: Context, { state }: BackendContext): DemoUser {
  const token = c.req.header('authorization')?.replace(/^Bearer /, '') ?? '';
  const session = state.sessions.get(token);
  if (!session) throw refusal(401, responseStatus.JWT_TOKEN_NOT_VALID_119, 'Unknown token');
  if (session.expiresAt <= Date.now()) {
    throw refusal(401, responseStatus.ACCESS_TOKEN_EXPIRED_CODE_118, 'Expired token');
  }
  const user = state.users.find((candidate) => candidate.id === session.userId);
  if (!user) throw refusal(401, responseStatus.JWT_TOKEN_NOT_VALID_119, 'Unknown user');
  return user;
}

/** The store that the request is made for: one of the user's own, the default one when none is named. */
export function requireStoreId(c: Context, context: BackendContext): string {
  const stores = requireUser(c, context).customer.contact ?? [];
  const wanted = c.req.header('storeId') ?? c.req.query('storeId');
  const store = stores.find(({ storeId, default: isDefault }) =>
    wanted ? storeId === wanted : isDefault,
  );
  if (!store) {
    throw refusal(403, responseStatus.API_ACCESS_PERMISSION_ERROR_120, 'Not a store of this user');
  }
  return store.storeId;
}

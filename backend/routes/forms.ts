import type { Context, Hono } from 'hono';
import { demoCode } from '../accounts';
import { type Body, parseBody } from '../authorisation';
import { requestCode } from '../codes';
import type { BackendContext } from '../context';

export const text = (value: unknown) => (typeof value === 'string' ? value : '');

/** Returns a password or another secret, which is sent as {"value": "..."}. */
export const secret = (field: unknown) =>
  text(typeof field === 'object' && field !== null && 'value' in field && field.value);

/** Rejects a form. The status is 200, because forms distinguish errors by their code. */
export function rejectForm(c: Context, errorCode: string, msg = 'This was refused') {
  return c.json({ success: false, errorCode, msg });
}

export function addFormRoutes(
  app: Hono,
  responses: Record<string, (c: Context, body: Body) => Response>,
): void {
  for (const [path, response] of Object.entries(responses)) {
    app.post(`/api/:version/${path}`, async (c) => response(c, await parseBody(c)));
  }
}

/**
 * Pretends to send a code. All codes are the same, and the response contains it. Without a target,
 * it is for the phone number or e-mail address in the user name.
 */
export function sendCode(c: Context, context: BackendContext, userName: unknown, target?: string) {
  const problem = requestCode(context, text(userName), target);
  if (problem) return rejectForm(c, problem, 'Too many attempts');
  return c.json({ success: true, msg: `The code is ${demoCode}` });
}

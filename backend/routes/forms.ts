import type { Context, Hono } from 'hono';
import { demoCode } from '../accounts';
import { type Body, parseBody } from '../authorisation';
import { requestCode } from '../codes';
import type { BackendContext } from '../context';

export const text = (value: unknown) => (typeof value === 'string' ? value : '');

/** Unwraps a password or another secret, which comes as {"value": "..."}. */
export const secret = (field: unknown) =>
  text(typeof field === 'object' && field !== null && 'value' in field && field.value);

/** Refuses a form. Comes with status 200, since forms tell these refusals apart. */
export function refuse(c: Context, errorCode: string, msg = 'This was refused') {
  return c.json({ success: false, errorCode, msg });
}

export function answerForms(
  app: Hono,
  answers: Record<string, (c: Context, body: Body) => Response>,
): void {
  for (const [path, answer] of Object.entries(answers)) {
    app.post(`/api/:version/${path}`, async (c) => answer(c, await parseBody(c)));
  }
}

/**
 * There are no messages: everybody's code is the same, and the response says so. Without a target
 * it is meant for the phone number or e-mail address in the user's name.
 */
export function sendCode(c: Context, context: BackendContext, userName: unknown, target?: string) {
  const problem = requestCode(context, text(userName), target);
  if (problem) return refuse(c, problem, 'Too many attempts');
  return c.json({ success: true, msg: `The code is ${demoCode}` });
}

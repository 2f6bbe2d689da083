import type { HttpBindings } from '@hono/node-server';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import { type Body, httpError, parseBody } from '../authorisation';
import type { RouteModule } from '../context';
import { type Fault, takeFault, waitFor } from '../failure-injection';
import { createDemoState, type DemoState } from '../state';

const isFault = (body: Body): body is Body & Fault => typeof body.path === 'string';

function releaseHeldCalls({ heldCalls }: DemoState): number {
  const calls = [...heldCalls];
  heldCalls.clear();
  for (const release of calls) release();
  return calls.length;
}

const featuresVersion = 'Config_GrowthBook_Version';

/** Controls for tests and for trying the app. The app itself doesn't use them. */
export const demoRoutes: RouteModule = (app, context) => {
  app.use(async (c, next) => {
    if (c.req.path.startsWith('/__demo/')) return next();
    const { faults, heldCalls } = context.state;
    const address = c.req.url.slice(new URL(c.req.url).origin.length);
    const fault = takeFault(faults, c.req.method, address);
    if (!fault) return next();
    await waitFor(fault, heldCalls);
    if (fault.drop) {
      (c.env as HttpBindings).outgoing.destroy();
      return RESPONSE_ALREADY_SENT;
    }
    if (fault.status === undefined) return next();
    const { errorCode, body = { errorCode, msg: 'This call was told to fail' } } = fault;
    return Response.json(body, { status: fault.status });
  });

  app.post('/__demo/reset', (c) => {
    releaseHeldCalls(context.state);
    context.state = createDemoState(context.country);
    return c.json({ reset: true });
  });

  /** {"path": "/orders", "status": 500, "times": 1} and all other fields of `Fault`. */
  app.post('/__demo/fail', async (c) => {
    const fault = await parseBody(c);
    if (!isFault(fault)) throw httpError(400, 'BAD_REQUEST', '"path" is missing');
    context.state.faults.push(fault);
    return c.json({ faults: context.state.faults.length });
  });

  app.post('/__demo/release', (c) => c.json({ released: releaseHeldCalls(context.state) }));

  /** {"name": "enable-new-design", "value": true}: sets a feature flag or a configuration entry. */
  app.post('/__demo/flag', async (c) => {
    const { name, value } = await parseBody(c);
    if (typeof name !== 'string') throw httpError(400, 'BAD_REQUEST', '"name" is missing');
    const { overrides } = context.state;
    overrides.set(name, value);
    // Apps cache the features until their version changes.
    const version = Number(overrides.get(featuresVersion) ?? 1);
    overrides.set(featuresVersion, String(version + 1));
    return c.json({ [name]: value });
  });
};

import { setTimeout as wait } from 'node:timers/promises';
import type { RouteModule } from '../context';
import { createDemoState, type Fault } from '../state';

/** Switches for tests and for trying things out; the app knows nothing of them. */
export const demoRoutes: RouteModule = (app, context) => {
  app.use(async (c, next) => {
    const { faults } = context.state;
    const fault = faults.find(
      ({ method, path }) => c.req.path.includes(path) && (!method || method === c.req.method),
    );
    if (!fault || c.req.path.startsWith('/__demo/')) return next();
    if (fault.times !== undefined) {
      fault.times -= 1;
      if (fault.times <= 0) faults.splice(faults.indexOf(fault), 1);
    }
    if (fault.delay) await wait(fault.delay);
    if (fault.drop) return new Response(null, { status: 500, headers: { 'x-drop': '1' } });
    if (fault.status === undefined) return next();
    return Response.json(fault.body ?? {}, { status: fault.status });
  });

  app.post('/__demo/reset', (c) => {
    context.state = createDemoState(context.country);
    return c.json({ reset: true });
  });

  app.post('/__demo/fail', async (c) => {
    const fault: Fault = await c.req.json();
    context.state.faults.push(fault);
    return c.json({ faults: context.state.faults.length });
  });

  /** {"name": "enable-new-design", "value": true}: a feature flag or a configuration entry. */
  app.post('/__demo/flag', async (c) => {
    const { name, value }: { name: string; value: unknown } = await c.req.json();
    context.state.overrides.set(name, value);
    return c.json({ [name]: value });
  });
};

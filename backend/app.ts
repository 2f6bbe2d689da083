import { Hono } from 'hono';
import { compress } from 'hono/compress';
import { cors } from 'hono/cors';
import { HTTPException } from 'hono/http-exception';
import type { BackendContext } from './context';
import { routeModules } from './routes';

const headers = [
  'authorization',
  'okta-accesstoken',
  'content-type',
  'x-api-key',
  'siteId',
  'storeId',
  'customerId',
  'country-name',
  'country',
  'locale',
  'salesOrg',
  'platform',
  'bff',
  'requestTraceId',
];

export function createApp(context: BackendContext): Hono {
  const app = new Hono();
  // Browsers only send cookies if the response names the page's origin. The development server has
  // a different origin.
  const isLocal = /^http:\/\/(localhost|127\.0\.0\.1)(:|$)/;
  const origin = (sender: string) => (isLocal.test(sender) ? sender : '*');
  app.use(cors({ origin, credentials: true, allowHeaders: headers, maxAge: 600 }));
  app.use(compress());
  for (const register of routeModules) register(app, context);

  app.onError((error, c) => {
    if (error instanceof HTTPException) return error.getResponse();
    // A body that is no JSON and a broken address are the sender's fault, anything else is ours.
    if (error instanceof SyntaxError || error instanceof URIError) {
      return c.json({ errorCode: 'BAD_REQUEST', msg: error.message }, 400);
    }
    console.error(`${c.req.method} ${c.req.path}`, error);
    return c.json({ errorCode: 'SERVER_ERROR', msg: 'Something went wrong' }, 500);
  });
  app.notFound((c) => c.json({ errorCode: 'NOT_FOUND', msg: `${c.req.path} is not known` }, 404));
  return app;
}

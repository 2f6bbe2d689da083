import { parseBody, requireUser } from '../authorisation';
import type { RouteModule } from '../context';
import { text } from './forms';

const listMutation = /(\w+List)\s*\(/;
const mutation = /mutation\s*\{\s*(\w+)/;

/** Takes in what users did with suggestions. Nothing reads it, so only the receipt is written. */
export const writeBackRoutes: RouteModule = (app, context) => {
  app.post('/writeback/*', async (c) => {
    requireUser(c, context);
    const query = text((await parseBody(c)).query);
    const list = query.match(listMutation)?.[1];
    if (list) {
      const records = query.match(/messageId/g) ?? [];
      return c.json({ data: { [list]: records.map(() => ({ statusCode: 200 })) } });
    }
    const name = query.match(mutation)?.[1];
    if (!name) return c.json({ errors: [{ message: 'There is no mutation in the query' }] });
    return c.json({ data: { [name]: name === 'getOfflineStatus' ? 'online' : { success: true } } });
  });
};

import { parseBody, requireUser } from '../authorisation';
import type { RouteModule } from '../context';
import { text } from './forms';

const listMutation = /(\w+List)\s*\(/;
const mutation = /mutation\s*\{\s*(\w+)/;

/** Accepts reports on how users have reacted to suggestions. They aren't saved, only confirmed. */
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

import { readBody, refusal, requireStore, requireUser } from '../authorisation';
import { listMustHaves } from '../catalogue/must-haves';
import { listPhotoTasks, markAsRead } from '../catalogue/photo-tasks';
import { listProductTargets } from '../catalogue/targets';
import type { RouteModule } from '../context';

/** What a store does to look its best. */
export const perfectStoreRoutes: RouteModule = (app, context) => {
  app.get('/bff/:version/perfectstore/merged/:store', (c) => {
    const store = requireStore(c, context, c.req.param('store'));
    return c.json({
      targets: [...listProductTargets(context, store), ...listMustHaves(context, store)],
    });
  });
  app.get('/api/:version/perfectstore/storeexecution/:store', (c) => {
    const { storeId } = requireStore(c, context, c.req.param('store'));
    return c.json({ data: listPhotoTasks(context, storeId) });
  });
  app.put('/api/:version/perfectstore/executionUpdateNotifyUser', async (c) => {
    const stores = requireUser(c, context).customer.contact ?? [];
    const { executionId } = await readBody(c);
    const storeIds = stores.map(({ storeId }) => storeId);
    if (!markAsRead(context, storeIds, String(executionId))) {
      throw refusal(404, 'NOT_FOUND', 'There is no such task');
    }
    return c.json({ success: true });
  });
};

import type { Context } from 'hono';
import { storeExecutionStatus } from '../../src/constants';
import { httpError, parseBody, requireStore, requireUser } from '../authorisation';
import { listDisplays, listFirstPositions } from '../catalogue/displays';
import { listMustHaves } from '../catalogue/must-haves';
import { findExecution, listPhotoTasks } from '../catalogue/photo-tasks';
import { listProductTargets, listTargets } from '../catalogue/targets';
import type { BackendContext, RouteModule } from '../context';
import { text } from './forms';

const photoPath = '/api/:version/perfectstore/executionTargetImageUpload';

/**
 * Returns the progress with the display in the request, which must belong to one of the user's
 * stores.
 */
async function readExecution(c: Context, context: BackendContext) {
  const stores = requireUser(c, context).customer.contact ?? [];
  const body = await parseBody(c);
  const id = String(body.executionId ?? body.storeExecutionTargetId);
  const storeIds = stores.map(({ storeId }) => storeId);
  const execution = findExecution(context, storeIds, id);
  if (!execution) throw httpError(404, 'NOT_FOUND', 'There is no such task');
  return { body, execution };
}

/** Tasks with which a store improves its presentation. */
export const perfectStoreRoutes: RouteModule = (app, context) => {
  app.get('/bff/:version/perfectstore/merged/:store', (c) => {
    const store = requireStore(c, context, c.req.param('store'));
    return c.json({
      targets: [...listProductTargets(context, store), ...listMustHaves(context, store)],
    });
  });
  app.get('/bff/:version/perfectstore/:store{[0-9]+}', (c) => {
    const store = requireStore(c, context, c.req.param('store'));
    const kinds = c.req.queries('targetType') ?? [];
    const perfectStore = {
      firstposition: { firstPosition: { data: listFirstPositions(context) } },
      racksandcoolers: { racksAndCoolers: { data: listDisplays(context, store) } },
      musthaveproducts: { mustHaveProducts: { data: listMustHaves(context, store) } },
    };
    const wanted = Object.entries(perfectStore).filter(([kind]) => kinds.includes(kind));
    return c.json(
      wanted.length > 0
        ? Object.assign({}, ...wanted.map(([, list]) => list))
        : { targets: { data: listTargets(context, store) } },
    );
  });

  app.get('/api/:version/perfectstore/firstposition/:store', (c) => {
    requireStore(c, context, c.req.param('store'));
    return c.json({ data: listFirstPositions(context) });
  });
  app.get('/api/:version/perfectstore/musthaveproducts/:store', (c) => {
    const store = requireStore(c, context, c.req.param('store'));
    return c.json({ data: listMustHaves(context, store) });
  });
  app.get('/api/:version/perfectstore/racksandcoolers/:store', (c) => {
    const store = requireStore(c, context, c.req.param('store'));
    return c.json({ data: listDisplays(context, store) });
  });

  app.get('/api/:version/perfectstore/storeexecution/:store', (c) => {
    const { storeId } = requireStore(c, context, c.req.param('store'));
    return c.json({ data: listPhotoTasks(context, storeId) });
  });
  app.put('/api/:version/perfectstore/executionUpdateNotifyUser', async (c) => {
    const { execution } = await readExecution(c, context);
    execution.isRead = true;
    return c.json({ success: true });
  });
  app.put('/api/:version/perfectstore/updateExecutionRedirectionFlag', async (c) => {
    const { body, execution } = await readExecution(c, context);
    execution.isGuided = body.isRedirectToGuideline === true;
    return c.json({ success: true });
  });
  app.post('/api/:version/perfectstore/executionUpdateStatus', async (c) => {
    const { body, execution } = await readExecution(c, context);
    if (body.status !== storeExecutionStatus.Submitted || execution.photos.length === 0) {
      throw httpError(400, 'BAD_REQUEST', 'Photos are missing');
    }
    execution.status = body.status;
    return c.json({ success: true });
  });
  app.post(photoPath, async (c) => {
    const { body, execution } = await readExecution(c, context);
    const image = text(body.image);
    if (!image) throw httpError(400, 'BAD_REQUEST', 'There is no photo');
    const url = `data:image/jpeg;base64,${image.replace(/^data:[^,]*,/, '')}`;
    const imageId = crypto.randomUUID();
    execution.photos.push({ id: imageId, url, taskIndex: Number(body.taskIndex) });
    return c.json({ success: { isImageUploaded: true, imageId, url } });
  });
  app.delete(photoPath, async (c) => {
    const { body, execution } = await readExecution(c, context);
    execution.photos = execution.photos.filter(({ id }) => id !== body.imageId);
    return c.json({ success: { isImageUploaded: execution.photos.length > 0 } });
  });
};

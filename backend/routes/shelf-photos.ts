import type { Context } from 'hono';
import { OcelisTaskStatus } from '../../src/constants';
import { httpError, parseBody, requireStore } from '../authorisation';
import { addPhoto, findExecution, listShelfTasks } from '../catalogue/shelf-tasks';
import type { BackendContext, RouteModule } from '../context';
import { text } from './forms';

/** Returns the task in the request, which must belong to one of the user's stores. */
async function readExecution(c: Context, context: BackendContext) {
  const body = await parseBody(c);
  const store = requireStore(c, context, text(body.storeId));
  const execution = findExecution(context, store, body.executionId);
  if (!execution) throw httpError(404, 'NOT_FOUND', 'There is no such task');
  return { body, store, execution };
}

const finalStatuses: readonly string[] = [
  OcelisTaskStatus.Submitted,
  OcelisTaskStatus.Approved,
  OcelisTaskStatus.Rejected,
];
const isSubmitted = ({ status }: { status: string }) => finalStatuses.includes(status);

/** Photos of shelves and coolers, and the results of the service that checks them. */
export const shelfPhotoRoutes: RouteModule = (app, context) => {
  app.get('/bff/:version/storeexecution/:store', (c) => {
    const store = requireStore(c, context, c.req.param('store'));
    return c.json({ data: { tasks: listShelfTasks(context, store) } });
  });
  app.put('/bff/:version/storeexecution/update', async (c) => {
    const { body, execution } = await readExecution(c, context);
    if (body.status !== OcelisTaskStatus.Initiated) {
      throw httpError(400, 'BAD_REQUEST', 'Only the start of a task can be reported');
    }
    if (execution.status === OcelisTaskStatus.Pending) execution.status = body.status;
    return c.json({ success: true });
  });
  app.post('/bff/:version/storeexecution/task', async (c) => {
    const { body, store } = await readExecution(c, context);
    const tasks = listShelfTasks(context, store);
    return c.json(tasks.find(({ executionId }) => executionId === body.executionId));
  });

  app.get('/bff/:version/ocelisimages/:execution', (c) => {
    const store = requireStore(c, context);
    const execution = findExecution(context, store, c.req.param('execution'));
    if (!execution) throw httpError(404, 'NOT_FOUND', 'There is no such task');
    return execution.photos.length > 0 ? c.json(execution.photos) : c.body(null, 204);
  });
  app.post('/bff/:version/ocelisimages/upload', async (c) => {
    const { body, execution } = await readExecution(c, context);
    const image = text(body.image);
    const isAdded =
      image && !isSubmitted(execution) && addPhoto(execution, image, new Date().toISOString());
    if (!isAdded) throw httpError(400, 'BAD_REQUEST', 'The task takes no such photo');
    execution.status = OcelisTaskStatus.InProgress;
    return c.json({ success: true });
  });
  app.post('/bff/:version/ocelisimages/delete', async (c) => {
    const { body, execution } = await readExecution(c, context);
    const index = execution.photos.findIndex(({ imageId }) => imageId === body.imageId);
    if (index < 0 || isSubmitted(execution))
      throw httpError(404, 'NOT_FOUND', 'There is no such photo');
    execution.photos.splice(index, 1);
    if (execution.photos.length === 0) execution.status = OcelisTaskStatus.Initiated;
    return c.json({ success: true });
  });
  app.post('/bff/:version/ocelisimages/submit', async (c) => {
    const { execution } = await readExecution(c, context);
    if (execution.photos.length === 0 || isSubmitted(execution)) {
      throw httpError(400, 'BAD_REQUEST', 'There is nothing to look at');
    }
    execution.status = OcelisTaskStatus.Submitted;
    return c.json({ success: true });
  });
};

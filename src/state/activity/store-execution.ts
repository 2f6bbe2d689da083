import type { ApiConfig } from '#/api/api-config';
import { asList } from '#/api/ask-server';
import { ActivityAPI, type ReadCompletion } from '#/api/endpoints/activities';
import { responseStatus } from '#/constants';
import { loadForStore } from '../load-for-store';
import { withLoader } from '../user/form-calls';
import {
  storeExecutionNotificationUpdateSuccess,
  storeExecutionTargetError,
  storeExecutionTargetSuccess,
} from './reducer';

/** The photo tasks of the store, and how far it has got with each. */
export const getStoreExecutionTargetData = (request: { storeId: string }, config: ApiConfig) =>
  loadForStore({
    name: 'storeExecution',
    config,
    ask: () => ActivityAPI.getStoreExecutionTarget(request, config),
    read: (body) => asList(body.data) && body,
    take: storeExecutionTargetSuccess,
    fail: () => storeExecutionTargetError(),
  });

/** Nobody waits for it: when it fails, the user is told of the target once more. */
export const storeExecutionUpdateNotificationAction = (
  completion: ReadCompletion,
  config: ApiConfig,
) =>
  withLoader(async (dispatch) => {
    const asked = ActivityAPI.storeExecutionUpdateNotification(completion, config);
    const answer = await asked.catch(() => null);
    if (answer?.status !== responseStatus.OK) return;
    dispatch(storeExecutionNotificationUpdateSuccess({ requestData: completion }));
  });

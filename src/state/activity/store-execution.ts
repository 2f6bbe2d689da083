import type { ApiConfig } from '#/api/api-config';
import { askQuietly, asList, isTaken } from '#/api/ask-server';
import { ActivityAPI, type ExecutionUpload, type ReadCompletion } from '#/api/endpoints/activities';
import { withLoader } from '../global/with-loader';
import { loadForStore } from '../load-for-store';
import {
  storeExecutionImageDeleteSuccess,
  storeExecutionImageUploadSuccess,
  storeExecutionNotificationUpdateSuccess,
  storeExecutionRedirectionFlagUpdateSuccess,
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

type Id = string | number;

/** Hands the photos of a target in. Tells whether they were taken. */
export const submitStoreExecutionTargetData = (
  { storeId, ...update }: { storeId: string; executionId: Id; status: string },
  config: ApiConfig,
) =>
  withLoader(async (dispatch) => {
    const isSubmitted = await isTaken(() => ActivityAPI.submitExecutionData(update, config));
    if (isSubmitted) void dispatch(getStoreExecutionTargetData({ storeId }, config));
    return isSubmitted;
  });

/** Puts a photo into one of the tasks of the target `id`. Tells whether it was taken. */
export const storeExecutionImageUploadAction = (
  { id, ...upload }: ExecutionUpload & { id: Id },
  config: ApiConfig,
) =>
  withLoader(async (dispatch) => {
    const response = await askQuietly(
      () => ActivityAPI.uploadStoreExecutionImage(upload, config),
      ({ success }) => (success?.imageId ? success : undefined),
    );
    if (!response) return false;
    const { taskIndex } = upload;
    dispatch(storeExecutionImageUploadSuccess({ id, taskIndex, response }));
    return true;
  });

export const storeExecutionImageDeleteAction = (
  photo: { executionId: Id; imageId: string },
  config: ApiConfig,
) =>
  withLoader(async (dispatch) => {
    const left = await askQuietly(
      () => ActivityAPI.deleteStoreExecutionImage(photo, config),
      ({ success }) => success,
    );
    if (!left) return false;
    const { isImageUploaded } = left;
    dispatch(storeExecutionImageDeleteSuccess({ ...photo, isImageUploaded }));
    return true;
  });

/** Whether opening a target leads to the guidelines for its photos first. */
export const updateExecutionTargetRedirectionFlag = (
  update: { storeExecutionTargetId: Id; isRedirectToGuideline: boolean },
  config: ApiConfig,
) =>
  withLoader(async (dispatch) => {
    const isNoted = await isTaken(() =>
      ActivityAPI.updateStoreExecutionRedirectionFlag(update, config),
    );
    if (isNoted) dispatch(storeExecutionRedirectionFlagUpdateSuccess(update));
  });

/** Nobody waits for it: when it fails, the user is told of the target once more. */
export const storeExecutionUpdateNotificationAction = (
  completion: ReadCompletion,
  config: ApiConfig,
) =>
  withLoader(async (dispatch) => {
    const isNoted = await isTaken(() =>
      ActivityAPI.storeExecutionUpdateNotification(completion, config),
    );
    if (isNoted) dispatch(storeExecutionNotificationUpdateSuccess({ requestData: completion }));
  });

import type { ApiConfig } from '#/api/api-config';
import {
  ActivityAPI,
  type ExecutionUpload,
  type ReadCompletion,
  type UploadedImage,
} from '#/api/endpoints/activities';
import { asList, requestOrUndefined, trySend, withList } from '#/api/request-safely';
import { isSameId } from '#/domain/pricing/look-ups';
import { withLoader } from '../global/with-loader';
import { loadForStore } from '../load-for-store';
import type { AppThunk } from '../thunk';
import {
  abridge,
  deliverWithoutDuplicates,
  type Sent,
  sendWithoutDuplicates,
  withShortWait,
} from '../unconfirmed-writes/send-without-duplicates';
import {
  photoChangeEnded,
  photoChangeStarted,
  storeExecutionImageDeleteSuccess,
  storeExecutionImageUploadSuccess,
  storeExecutionNotificationUpdateSuccess,
  storeExecutionRedirectionFlagUpdateSuccess,
  storeExecutionTargetError,
  storeExecutionTargetSuccess,
} from './reducer';
import type { PhotoChange, StoreExecutionTargetRecord } from './types';

/** The photo tasks of the store, and how far it has got with each. */
export const getStoreExecutionTargetData = (request: { storeId: string }, config: ApiConfig) =>
  loadForStore({
    name: 'storeExecution',
    config,
    request: () => ActivityAPI.getStoreExecutionTarget(request, config),
    select: withList,
    onSuccess: storeExecutionTargetSuccess,
    onError: () => storeExecutionTargetError(),
  });

type Id = string | number;

/** What the server knows of a display. Nothing when it can't be asked. */
const findExecution = (storeId: string, executionId: Id, config: ApiConfig) =>
  requestOrUndefined(
    () => ActivityAPI.getStoreExecutionTarget({ storeId }, withShortWait(config)),
    ({ data }) => asList(data)?.find(({ store }) => isSameId(store?.id, executionId))?.store,
  );

/** Hands the photos of a target in. Tells whether they were taken. */
export const submitStoreExecutionTargetData = (
  { storeId, ...update }: { storeId: string; executionId: Id; status: string },
  config: ApiConfig,
) =>
  withLoader(async (dispatch) => {
    const { executionId, status } = update;
    const isSubmitted = await dispatch(
      deliverWithoutDuplicates({
        kind: 'display photos',
        storeId,
        contentKey: String(executionId),
        send: () => trySend(() => ActivityAPI.submitExecutionData(update, config)),
        async findEqual() {
          const execution = await findExecution(storeId, executionId, config);
          return execution && (execution.status === status ? [{ id: executionId }] : []);
        },
      }),
    );
    if (isSubmitted) void dispatch(getStoreExecutionTargetData({ storeId }, config));
    return isSubmitted;
  });

/** Shows in the photo's own place that it is on its way. Nobody has to wait for it elsewhere. */
const withPhotoChange =
  (change: PhotoChange, work: AppThunk<Promise<boolean>>): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    dispatch(photoChangeStarted(change));
    try {
      return await dispatch(work);
    } finally {
      dispatch(photoChangeEnded());
    }
  };

/** Puts a photo into one of the tasks of the target `id`. Tells whether it was taken. */
export const storeExecutionImageUploadAction = (
  { id, ...upload }: ExecutionUpload & { id: Id },
  config: ApiConfig,
) => {
  const { executionId, image, taskIndex } = upload;
  return withPhotoChange({ executionId, taskIndex }, async (dispatch, getState) => {
    const { STOREID: storeId } = config;
    const listPhotos = (execution: StoreExecutionTargetRecord['store']) =>
      execution?.tasks?.[taskIndex]?.imageArray ?? [];
    // Read now: the list may be loaded again while the photo is on its way.
    const targets = getState().activity.storeExecutionTarget.data;
    const shown = listPhotos(targets?.find((target) => target.id === id)?.store);
    const { outcome, data: response } = await dispatch(
      sendWithoutDuplicates({
        kind: 'display photo',
        storeId,
        contentKey: `${executionId} ${taskIndex} ${abridge(image)}`,
        async send(): Promise<Sent<UploadedImage>> {
          const data = await requestOrUndefined(
            () => ActivityAPI.uploadStoreExecutionImage(upload, config),
            ({ success }) => (success?.imageId ? success : undefined),
          );
          return { outcome: data ? 'accepted' : 'noResponse', data };
        },
        // Nothing tells photos apart but that the user hasn't seen this one yet.
        async findEqual() {
          const execution = await findExecution(storeId, executionId, config);
          return (
            execution &&
            listPhotos(execution).filter((photo) => !shown.some((known) => known.id === photo.id))
          );
        },
      }),
    );
    if (response) dispatch(storeExecutionImageUploadSuccess({ id, taskIndex, response }));
    else if (outcome === 'accepted')
      await dispatch(getStoreExecutionTargetData({ storeId }, config));
    return outcome === 'accepted';
  });
};

export const storeExecutionImageDeleteAction = (
  photo: { executionId: Id; imageId: string },
  config: ApiConfig,
) =>
  withPhotoChange(photo, async (dispatch) => {
    const left = await requestOrUndefined(
      () => ActivityAPI.deleteStoreExecutionImage(photo, config),
      ({ success }) => success,
    );
    if (!left) return false;
    const { isImageUploaded } = left;
    dispatch(storeExecutionImageDeleteSuccess({ ...photo, isImageUploaded }));
    return true;
  });

/** Whether opening a target leads to the guidelines for its photos first. Nobody waits for it. */
export const updateExecutionTargetRedirectionFlag =
  (
    update: { storeExecutionTargetId: Id; isRedirectToGuideline: boolean },
    config: ApiConfig,
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isNoted = await trySend(() =>
      ActivityAPI.updateStoreExecutionRedirectionFlag(update, config),
    );
    if (isNoted) dispatch(storeExecutionRedirectionFlagUpdateSuccess(update));
  };

/** Nobody waits for it: when it fails, the user is told of the target once more. */
export const storeExecutionUpdateNotificationAction =
  (completion: ReadCompletion, config: ApiConfig): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isNoted = await trySend(() =>
      ActivityAPI.storeExecutionUpdateNotification(completion, config),
    );
    if (isNoted) dispatch(storeExecutionNotificationUpdateSuccess({ requestData: completion }));
  };

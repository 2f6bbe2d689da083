import type { ApiConfig } from '#/api/api-config';
import {
  ActivityAPI,
  type ExecutionUpload,
  type ReadCompletion,
  type UploadedImage,
} from '#/api/endpoints/activities';
import { asList, requestOrUndefined, trySend, withList } from '#/api/request-safely';
import { isSameId } from '#/domain/pricing/memoize';
import type { StoreExecutionTargetRecord } from '#/types/activities';
import { withLoader } from '../global/with-loader';
import { loadForStore } from '../load-for-store';
import type { AppThunk } from '../thunk';
import {
  deliverWithoutDuplicates,
  sendWithoutDuplicates,
  shortenForKey,
  type WriteResult,
  withShortTimeout,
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
import type { PhotoChange } from './types';

/** Loads the photo tasks of the store with their progress. */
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

/** Loads the server's record of a display; `undefined` when the request fails. */
const findExecution = (storeId: string, executionId: Id, config: ApiConfig) =>
  requestOrUndefined(
    () => ActivityAPI.getStoreExecutionTarget({ storeId }, withShortTimeout(config)),
    ({ data }) => asList(data)?.find(({ store }) => isSameId(store?.id, executionId))?.store,
  );

/** Submits the photos of a target. Returns whether the server has accepted them. */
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

/** Shows the progress in the photo's own position, so the app-wide loader isn't needed. */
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

/**
 * Uploads a photo for one of the tasks of the target `id`. Returns whether the server has accepted
 * it.
 */
export const storeExecutionImageUploadAction = (
  { id, ...upload }: ExecutionUpload & { id: Id },
  config: ApiConfig,
) => {
  const { executionId, image, taskIndex } = upload;
  return withPhotoChange({ executionId, taskIndex }, async (dispatch, getState) => {
    const { STOREID: storeId } = config;
    const listPhotos = (execution: StoreExecutionTargetRecord['store']) =>
      execution?.tasks?.[taskIndex]?.imageArray ?? [];
    // Read only now: the list may be reloaded during the upload.
    const targets = getState().activity.storeExecutionTarget.data;
    const shown = listPhotos(targets?.find((target) => target.id === id)?.store);
    const { outcome, data: response } = await dispatch(
      sendWithoutDuplicates({
        kind: 'display photo',
        storeId,
        contentKey: `${executionId} ${taskIndex} ${shortenForKey(image)}`,
        async send(): Promise<WriteResult<UploadedImage>> {
          const data = await requestOrUndefined(
            () => ActivityAPI.uploadStoreExecutionImage(upload, config),
            ({ success }) => (success?.imageId ? success : undefined),
          );
          return { outcome: data ? 'accepted' : 'noResponse', data };
        },
        // Photos have nothing to compare them by, so every photo that the user hasn't seen yet
        // counts as this one.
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

/** Saves whether opening a target shows the photo guidelines first. Runs in the background. */
export const updateExecutionTargetRedirectionFlag =
  (
    update: { storeExecutionTargetId: Id; isRedirectToGuideline: boolean },
    config: ApiConfig,
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isSaved = await trySend(() =>
      ActivityAPI.updateStoreExecutionRedirectionFlag(update, config),
    );
    if (isSaved) dispatch(storeExecutionRedirectionFlagUpdateSuccess(update));
  };

/** Runs in the background. If it fails, the user is notified of the target once more. */
export const storeExecutionUpdateNotificationAction =
  (completion: ReadCompletion, config: ApiConfig): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isSaved = await trySend(() =>
      ActivityAPI.storeExecutionUpdateNotification(completion, config),
    );
    if (isSaved) dispatch(storeExecutionNotificationUpdateSuccess({ requestData: completion }));
  };

import type { ApiConfig } from '#/api/api-config';
import {
  OcelisAPI,
  type ShelfPhotoUpload,
  type SubmittedPhotos,
  type TaskOfStore,
} from '#/api/endpoints/shelf-photos';
import { getRemoteFlags } from '#/api/remote-flags';
import { asFilled, asList, requestOrUndefined, requestSafely, trySend } from '#/api/request-safely';
import type { ApiResponse } from '#/api/response';
import { OcelisTaskStatus, responseStatus } from '#/constants';
import { loadForStore } from '../load-for-store';
import type { AppThunk } from '../thunk';
import {
  abridge,
  deliverWithoutDuplicates,
  type SentEntry,
  withShortWait,
} from '../unconfirmed-writes/send-without-duplicates';
import { getRewardPointsAction } from '../user/points';
import {
  errorStoreExecutionList,
  fetchedStoreExecutionList,
  fetchedStorePhotosChallenge,
  initStoreExecutionList,
  type OcelisTask,
  photoChangeEnded,
  photoChangeStarted,
  type TaskPhoto,
  taskOpened,
} from './reducer';

const approved = OcelisTaskStatus.Approved.toLowerCase();

const listApproved = (tasks: readonly OcelisTask[] = []) =>
  tasks
    .filter(({ status }) => status?.toLowerCase() === approved)
    .map(({ executionId }) => executionId);

/** Loads the tasks. One that has been approved since the last time has brought points. */
const loadTasks =
  (storeId: string, config: ApiConfig): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const known = listApproved(getState().ocelis.targets.tasks);
    const loaded = await dispatch(
      loadForStore({
        name: 'shelfPhotoTasks',
        config,
        request: () => OcelisAPI.getStoreExecutionList(storeId, config),
        select: ({ data }) => asList(data?.tasks) && data,
        onSuccess: fetchedStoreExecutionList,
        onError: () => errorStoreExecutionList(),
      }),
    );
    if (listApproved(loaded?.tasks).every((id) => known.includes(id))) return;
    const { useRewardsBFF } = getRemoteFlags();
    void dispatch(getRewardPointsAction({ storeId, useRewardsBFF }, config));
  };

/** The tasks to photograph a shelf or a cooler. */
export const getStoreExecutionList =
  ({ storeId }: { storeId: string }, config: ApiConfig): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(initStoreExecutionList());
    await dispatch(loadTasks(storeId, config));
  };

/** A change of one task shows in the list of all, which stays in view meanwhile. */
const withFreshTasks =
  (
    storeId: string,
    config: ApiConfig,
    change: AppThunk<Promise<boolean>>,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isChanged = await dispatch(change);
    if (isChanged) void dispatch(loadTasks(storeId, config));
    return isChanged;
  };

/** A success other than 200 comes without a status: the task has no photos. */
async function askForPhotos(
  executionId: string,
  config: ApiConfig,
): Promise<ApiResponse<TaskPhoto[]>> {
  const answer = await OcelisAPI.getPhotosChallenge(executionId, config);
  return answer.status === undefined
    ? { status: responseStatus.OK, data: [], request: { url: '' } }
    : answer;
}

export const getPhotosChallengeAction =
  (
    { executionId }: { executionId: string },
    config: ApiConfig,
  ): AppThunk<Promise<TaskPhoto[] | undefined>> =>
  (dispatch) => {
    dispatch(taskOpened(executionId));
    return dispatch(
      loadForStore({
        name: 'shelfPhotos',
        config,
        request: () => askForPhotos(executionId, config),
        select: asList,
        onSuccess: fetchedStorePhotosChallenge,
      }),
    );
  };

/** Loads a photo task; undefined when it can't be had. */
export const getExecutionTaskAction =
  (request: TaskOfStore, config: ApiConfig): AppThunk<Promise<OcelisTask | undefined>> =>
  () =>
    requestOrUndefined(() => OcelisAPI.getExecutionTask(request, config), asFilled);

/** Tells the page of a task that its photos are on their way. Nobody has to wait for them elsewhere. */
const withPhotoChange =
  (work: AppThunk<Promise<boolean>>): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    dispatch(photoChangeStarted());
    try {
      return await dispatch(work);
    } finally {
      dispatch(photoChangeEnded());
    }
  };

interface PhotoChange {
  contentKey: string;
  send: () => Promise<ApiResponse<unknown>>;
  /** What the change leads to, as the task's photos tell it. */
  findResult: (photos: TaskPhoto[]) => SentEntry[];
}

/** Sends a change of a task's photos, and looks at them again. Tells whether it was taken. */
const changePhotos = (
  { executionId, storeId }: TaskOfStore,
  config: ApiConfig,
  { findResult, contentKey, send }: PhotoChange,
) =>
  withPhotoChange(async (dispatch, getState) => {
    const findEqual = () =>
      requestOrUndefined(
        () => askForPhotos(executionId, withShortWait(config)),
        (photos) => asList(photos) && findResult(photos),
      );
    const change = deliverWithoutDuplicates({
      kind: 'shelf photo',
      storeId,
      contentKey: `${executionId} ${contentKey}`,
      send: () => trySend(send),
      findEqual,
    });
    const isChanged = await dispatch(withFreshTasks(storeId, config, change));
    // Until the photo is there, its place would look as if another one could be sent.
    const isOpen = getState().ocelis.executionId === executionId;
    if (isChanged && isOpen) await dispatch(getPhotosChallengeAction({ executionId }, config));
    return isChanged;
  });

export const imageUploadAction =
  (upload: ShelfPhotoUpload, config: ApiConfig): AppThunk<Promise<boolean>> =>
  (dispatch, getState) => {
    // Read now: the user may look at another task while the photo is on its way.
    const shown = getState().ocelis.photos?.map(({ imageId }) => imageId);
    return dispatch(
      changePhotos(upload, config, {
        contentKey: abridge(upload.image),
        send: () => OcelisAPI.postImageUpload(upload, config),
        // Nothing tells photos apart but that the user hasn't seen this one yet.
        findResult: (photos) =>
          photos
            .map(({ imageCreatedAt: date, imageId: id = '' }) => ({ id, date }))
            .filter(({ id }) => !shown?.includes(id)),
      }),
    );
  };

export const imageDeleteAction = (photo: TaskOfStore & { imageId: string }, config: ApiConfig) =>
  changePhotos(photo, config, {
    contentKey: `without ${photo.imageId}`,
    send: () => OcelisAPI.deleteImage(photo, config),
    findResult: (photos) =>
      photos.some(({ imageId }) => imageId === photo.imageId) ? [] : [{ id: photo.imageId }],
  });

/**
 * Tells the service that the user has begun with a task, and gives whether the service has heard
 * it. A refusal is a response too: it may hold the task as begun already.
 */
export const putStoreOcelisUpdateStatusOnboarding = (
  update: TaskOfStore & { status: string },
  config: ApiConfig,
) =>
  withFreshTasks(update.storeId, config, async () => {
    const outcome = await requestSafely(
      () => OcelisAPI.putStoreExecutionUpdate(update, config),
      () => true,
    );
    return 'value' in outcome || outcome.failure.status !== undefined;
  });

/** States of a task before its photos are handed in. */
const openStates: readonly (string | undefined)[] = [
  OcelisTaskStatus.Pending,
  OcelisTaskStatus.Initiated,
  OcelisTaskStatus.InProgress,
];

/** Hands the photos of a task in, to be judged. Tells whether they were taken. */
export function submitPhotosAction(photos: SubmittedPhotos, config: ApiConfig) {
  const { executionId, storeId } = photos;
  const submission = deliverWithoutDuplicates({
    kind: 'shelf photos',
    storeId,
    contentKey: executionId,
    send: () => trySend(() => OcelisAPI.postSubmitPhotos(photos, config)),
    findEqual: () =>
      requestOrUndefined(
        () => OcelisAPI.getExecutionTask({ executionId, storeId }, withShortWait(config)),
        ({ status }) => {
          if (!status) return undefined;
          return openStates.includes(status) ? [] : [{ id: executionId }];
        },
      ),
  });
  return withPhotoChange(withFreshTasks(storeId, config, submission));
}

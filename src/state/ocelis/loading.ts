import type { Answer } from '#/api/answers';
import type { ApiConfig } from '#/api/api-config';
import { asFilled, askQuietly, askServer, asList, isTaken } from '#/api/ask-server';
import {
  OcelisAPI,
  type ShelfPhotoUpload,
  type SubmittedPhotos,
  type TaskOfStore,
} from '#/api/endpoints/shelf-photos';
import { responseStatus } from '#/constants';
import { withLoader } from '../global/with-loader';
import { loadForStore } from '../load-for-store';
import type { AppThunk } from '../thunk';
import {
  errorStoreExecutionList,
  fetchedStoreExecutionList,
  fetchedStorePhotosChallenge,
  initStoreExecutionList,
  type TaskPhoto,
  taskOpened,
} from './reducer';

const loadTasks = (storeId: string, config: ApiConfig) =>
  loadForStore({
    name: 'shelfPhotoTasks',
    config,
    ask: () => OcelisAPI.getStoreExecutionList(storeId, config),
    read: ({ data }) => asList(data?.tasks) && data,
    take: fetchedStoreExecutionList,
    fail: () => errorStoreExecutionList(),
  });

/** The tasks to photograph a shelf or a cooler. */
export const getStoreExecutionList =
  ({ storeId }: { storeId: string }, config: ApiConfig): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(initStoreExecutionList());
    await dispatch(loadTasks(storeId, config));
  };

/** A change of one task shows in the list of all, which stays in view meanwhile. */
const withFreshTasks = (storeId: string, config: ApiConfig, change: () => Promise<boolean>) =>
  withLoader(async (dispatch) => {
    const isChanged = await change();
    if (isChanged) void dispatch(loadTasks(storeId, config));
    return isChanged;
  });

/** A success other than 200 comes without a status: the task has no photos. */
async function askForPhotos(executionId: string, config: ApiConfig): Promise<Answer<TaskPhoto[]>> {
  const answer = await OcelisAPI.getPhotosChallenge(executionId, config);
  return answer.status === undefined
    ? { status: responseStatus.OK, data: [], request: { url: '' } }
    : answer;
}

export const getPhotosChallengeAction = (
  { executionId }: { executionId: string },
  config: ApiConfig,
) =>
  withLoader((dispatch) => {
    dispatch(taskOpened(executionId));
    return dispatch(
      loadForStore({
        name: 'shelfPhotos',
        config,
        ask: () => askForPhotos(executionId, config),
        read: asList,
        take: fetchedStorePhotosChallenge,
      }),
    );
  });

/** Nothing, when the task can't be had. */
export const getExecutionTaskAction = (request: TaskOfStore, config: ApiConfig) =>
  withLoader(() => askQuietly(() => OcelisAPI.getExecutionTask(request, config), asFilled));

/** Sends a change of a task's photos, and looks at them anew. Tells whether it was taken. */
const changePhotos =
  (
    { executionId, storeId }: TaskOfStore,
    config: ApiConfig,
    send: () => Promise<Answer<unknown>>,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isChanged = await dispatch(withFreshTasks(storeId, config, () => isTaken(send)));
    if (isChanged) void dispatch(getPhotosChallengeAction({ executionId }, config));
    return isChanged;
  };

export const imageUploadAction = (upload: ShelfPhotoUpload, config: ApiConfig) =>
  changePhotos(upload, config, () => OcelisAPI.postImageUpload(upload, config));

export const imageDeleteAction = (photo: TaskOfStore & { imageId: string }, config: ApiConfig) =>
  changePhotos(photo, config, () => OcelisAPI.deleteImage(photo, config));

/**
 * Tells the service that the user has begun with a task, and gives whether the service has heard it.
 * A refusal is an answer too: it may hold the task as begun already.
 */
export const putStoreOcelisUpdateStatusOnboarding = (
  update: TaskOfStore & { status: string },
  config: ApiConfig,
) =>
  withFreshTasks(update.storeId, config, async () => {
    const outcome = await askServer(
      () => OcelisAPI.putStoreExecutionUpdate(update, config),
      () => true,
    );
    return 'value' in outcome || outcome.failure.status !== undefined;
  });

/** Hands the photos of a task in, to be judged. Tells whether they were taken. */
export const submitPhotosAction = (photos: SubmittedPhotos, config: ApiConfig) =>
  withFreshTasks(photos.storeId, config, () =>
    isTaken(() => OcelisAPI.postSubmitPhotos(photos, config)),
  );

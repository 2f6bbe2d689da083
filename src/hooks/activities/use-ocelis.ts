import { OcelisTaskStatus } from '#/constants';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useSubmission } from '#/hooks/forms/use-submission';
import { useAppStore } from '#/state/hooks';
import {
  getExecutionTaskAction,
  getPhotosChallengeAction,
  getStoreExecutionList,
  putStoreOcelisUpdateStatusOnboarding,
  submitPhotosAction,
} from '#/state/ocelis/loading';
import { selectStoreId } from '#/state/selectors';

type Submission = Omit<Parameters<typeof submitPhotosAction>[0], 'storeId'>;

/** The current store's tasks to photograph its shelves and coolers. */
export function useOcelisHooks() {
  const { getState } = useAppStore();
  const { dispatchApi } = useReduxApi();
  const getStoreId = () => selectStoreId(getState()) ?? '';
  const { isBusy, submit } = useSubmission((photos: Submission) =>
    dispatchApi(submitPhotosAction, { ...photos, storeId: getStoreId() }),
  );
  return {
    /** Loads the store's tasks. */
    fetchedStoreExecutionList: () => dispatchApi(getStoreExecutionList, { storeId: getStoreId() }),
    /**
     * Tells the server that the user has started the task. Returns whether the request succeeded.
     */
    putStoreExecutionUpdateTask: (executionId: string) =>
      dispatchApi(putStoreOcelisUpdateStatusOnboarding, {
        executionId,
        status: OcelisTaskStatus.Initiated,
        storeId: getStoreId(),
      }),
    /** Loads a task; returns undefined if that fails. The same applies to its photos. */
    getExecutionTask: (executionId: string) =>
      dispatchApi(getExecutionTaskAction, { executionId, storeId: getStoreId() }),
    fetchPhotosChallenge: (executionId: string) =>
      dispatchApi(getPhotosChallengeAction, { executionId }),
    /** Submits the photos. Returns whether the server has accepted them. */
    submitPhotos: submit,
    isSubmitting: isBusy,
  };
}

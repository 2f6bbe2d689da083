import { useState } from 'react';
import { storeExecutionStatus } from '#/constants';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useSubmission } from '#/hooks/forms/use-submission';
import { useFailureToast } from '#/hooks/ui/use-failure-toast';
import {
  storeExecutionImageDeleteAction,
  storeExecutionImageUploadAction,
  submitStoreExecutionTargetData,
} from '#/state/activity/store-execution';
import type { StoreExecutionTargetRecord } from '#/state/activity/types';
import { useAppStore } from '#/state/hooks';
import { selectStoreId } from '#/state/selectors';

interface TaskPhoto {
  taskIndex: number;
  image: string;
}

/** Takes and removes the photos of a display, and hands them in. One press at a time. */
export function useStoreExecutionDetail({ id, store }: StoreExecutionTargetRecord) {
  const { dispatchApi } = useReduxApi();
  const { getState } = useAppStore();
  const showFailure = useFailureToast();
  const [unsent, setUnsent] = useState<TaskPhoto>();
  const [deleteId, setDeleteId] = useState<string>();
  const [showSubmitModal, setShowSubmitModal] = useState(false);
  const executionId = store?.id ?? '';

  const { submit, isBusy } = useSubmission((change: () => Promise<boolean>) => change());
  const send = async (change: () => Promise<boolean>) => {
    if ((await submit(change)) === false) showFailure();
  };
  const upload = async (photo: TaskPhoto) => {
    const isTaken = await submit(() => {
      setUnsent(undefined);
      return dispatchApi(storeExecutionImageUploadAction, { id, executionId, ...photo });
    });
    if (isTaken === false) setUnsent(photo);
  };

  return {
    isBusy,
    handleUpload: (taskIndex: number, image: string) => void upload({ taskIndex, image }),

    /** A photo has not arrived. It is kept for another try. */
    hasUnsentPhoto: unsent !== undefined,
    sendAgain: () => {
      if (unsent) void upload(unsent);
    },
    dropUnsentPhoto: () => setUnsent(undefined),

    /** The photo that the question is about. */
    deleteId,
    setDeleteId,
    handleDelete() {
      if (!deleteId) return;
      setDeleteId(undefined);
      void send(() =>
        dispatchApi(storeExecutionImageDeleteAction, { executionId, imageId: deleteId }),
      );
    },

    showSubmitModal,
    setShowSubmitModal,
    handleSubmitAction() {
      setShowSubmitModal(false);
      void send(() =>
        dispatchApi(submitStoreExecutionTargetData, {
          executionId,
          status: storeExecutionStatus.Submitted,
          storeId: selectStoreId(getState()) ?? '',
        }),
      );
    },
  };
}

import { useState } from 'react';
import { storeExecutionStatus } from '#/constants';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { sendPhoto } from '#/hooks/device/send-photo';
import { useSubmission } from '#/hooks/forms/use-submission';
import { useFailureToast } from '#/hooks/ui/use-failure-toast';
import type { Picture } from '#/platform/image-picker/types';
import {
  storeExecutionImageDeleteAction,
  storeExecutionImageUploadAction,
  submitStoreExecutionTargetData,
} from '#/state/activity/store-execution';
import { useAppSelector, useAppStore } from '#/state/hooks';
import { selectStoreId } from '#/state/selectors';
import type { StoreExecutionTargetRecord } from '#/types/activities';

/** Adds and deletes the photos of a display, and submits them. Only one press at a time counts. */
export function useStoreExecutionDetail({ store }: StoreExecutionTargetRecord) {
  const { dispatchApi } = useReduxApi();
  const { getState } = useAppStore();
  const showFailure = useFailureToast();
  const [deleteId, setDeleteId] = useState<string>();
  const [showSubmitModal, setShowSubmitModal] = useState(false);
  const executionId = store?.id ?? '';

  const { submit, isBusy } = useSubmission((change: () => Promise<boolean>) => change());
  // Kept in Redux: a user who leaves the page and comes back still sees that a photo is being sent.
  const photoChange = useAppSelector(({ activity }) => activity.photoChange);
  const send = async (change: () => Promise<boolean>) => {
    if ((await submit(change)) === false) showFailure();
  };

  return {
    sendPhoto: (photo: Picture, taskIndex: number) =>
      sendPhoto(photo, (image) =>
        send(() => dispatchApi(storeExecutionImageUploadAction, { executionId, taskIndex, image })),
      ),
    isBusy: isBusy || photoChange !== undefined,
    photoChange: photoChange?.executionId === executionId ? photoChange : undefined,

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

import { useState } from 'react';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useSubmission } from '#/hooks/forms/use-submission';
import { useAppStore } from '#/state/hooks';
import { imageDeleteAction, imageUploadAction } from '#/state/ocelis/loading';
import { selectStoreId } from '#/state/selectors';

type Outcome = 'uploaded' | 'deleted' | 'failed';

/** Sends and deletes the photo in one slot, and keeps the result. */
export function usePhotosUpload() {
  const { dispatchApi } = useReduxApi();
  const { getState } = useAppStore();
  const [outcome, setOutcome] = useState<Outcome>();

  const { isBusy, submit } = useSubmission(
    async (send: (storeId: string) => Promise<boolean>, success: Outcome) => {
      setOutcome(undefined);
      const isAccepted = await send(selectStoreId(getState()) ?? '');
      setOutcome(isAccepted ? success : 'failed');
      return isAccepted;
    },
  );

  return {
    isBusy,
    /**
     * Sends a photo. Resolves to true if the server has accepted it, and to undefined while another
     * request is pending.
     */
    handleUploadImage: (image: string, executionId: string) =>
      submit(
        (storeId) => dispatchApi(imageUploadAction, { executionId, storeId, image }),
        'uploaded',
      ),
    handleDeleteImage: (imageId: string, executionId: string) =>
      submit(
        (storeId) => dispatchApi(imageDeleteAction, { executionId, storeId, imageId }),
        'deleted',
      ),
    imageUploadSuccess: outcome === 'uploaded',
    imageDeleteSuccess: outcome === 'deleted',
    imageUploadError: outcome === 'failed',
    requestCloseModal: () => setOutcome(undefined),
  };
}

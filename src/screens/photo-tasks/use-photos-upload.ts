import { useState } from 'react';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useSubmission } from '#/hooks/forms/use-submission';
import { useAppStore } from '#/state/hooks';
import { imageDeleteAction, imageUploadAction } from '#/state/ocelis/loading';
import { selectStoreId } from '#/state/selectors';

type Outcome = 'uploaded' | 'deleted' | 'failed';

/** One place for a photo of a shelf: what is sent from there, and how that has ended. */
export function usePhotosUpload() {
  const { dispatchApi } = useReduxApi();
  const { getState } = useAppStore();
  const [outcome, setOutcome] = useState<Outcome>();

  const { isBusy, submit } = useSubmission(
    async (send: (storeId: string) => Promise<boolean>, success: Outcome) => {
      setOutcome(undefined);
      const isTaken = await send(selectStoreId(getState()) ?? '');
      setOutcome(isTaken ? success : 'failed');
      return isTaken;
    },
  );

  return {
    isBusy,
    /** Sends a photo. Tells whether it was taken; undefined while something else is on its way. */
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

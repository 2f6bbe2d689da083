import { useEffect, useEffectEvent, useState } from 'react';
import { ToastType } from '#/constants';
import { useGSCAF } from '#/hooks/basket/use-smart-order';
import { useImageCapture } from '#/hooks/device/use-image-capture';
import { useSubmission } from '#/hooks/forms/use-submission';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useToast } from '#/hooks/ui/use-toast';
import { useTranslate } from '#/i18n/use-translate';
import type { Picture } from '#/platform/image-picker/types';
import { sessionReplay } from '#/platform/session-replay';

/** Takes photos of the store's racks, and sends them to the service. */
export function useExecutionVisualCheck() {
  const { RedirectToView } = useNavigate();
  const { Translate } = useTranslate();
  const { showToast } = useToast();
  const { handleSubmitSmartOrderImages } = useGSCAF();
  const { cleanup, isLoading, setLoading, takePhoto } = useImageCapture();
  const [photos, setPhotos] = useState<readonly Picture[]>([]);
  const [specialRequest, handleSpecialRequestChange] = useState('');
  const [submitModalVisible, setSubmitModalVisible] = useState(false);
  const [chosenPhoto, setChosenPhoto] = useState<Picture>();

  // The screen shows and sends these files, so they are only deleted when it unmounts.
  const leave = useEffectEvent(() => void cleanup());
  useEffect(() => () => leave(), []);

  const { submit } = useSubmission(async () => {
    setLoading(true);
    const isAccepted = await handleSubmitSmartOrderImages(photos, specialRequest);
    setLoading(false);
    if (!isAccepted) {
      const title = Translate.Ocelis_rewards_targets_something_went_wrong_please_try_again;
      showToast({ type: ToastType.ERROR, customProps: { title } });
      return;
    }
    setSubmitModalVisible(true);
    // The space at the end belongs to the event's name, by which the events are counted.
    sessionReplay.event('smart_ordering_photo_submit_click ', { type: 'submit' });
  });

  return {
    photos,
    specialRequest,
    submitModalVisible,
    showRemovePhoto: chosenPhoto !== undefined,
    isLoading,
    handleSpecialRequestChange,

    handleTakePhoto: async (): Promise<void> => {
      const photo = await takePhoto();
      if (photo) setPhotos((taken) => [...taken, photo]);
    },
    handleRemovePhotoModal: setChosenPhoto,
    handleModalClose: () => setChosenPhoto(undefined),
    handleRemovePhoto: () => {
      setPhotos((taken) => taken.filter((photo) => photo !== chosenPhoto));
      setChosenPhoto(undefined);
    },

    handleSubmit: () => {
      if (photos.length > 0 && !isLoading && !submitModalVisible) void submit();
    },
    /** Closes the thank-you message after the service has the photos, and opens the home screen. */
    handleClose: () => {
      setSubmitModalVisible(false);
      setPhotos([]);
      void cleanup();
      RedirectToView(views.home);
    },
  };
}

export type VisualCheck = ReturnType<typeof useExecutionVisualCheck>;

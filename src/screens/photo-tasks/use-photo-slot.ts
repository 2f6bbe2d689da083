import { useState } from 'react';
import { RuntimePermission } from '#/hooks/device/runtime-permission';
import { sendPhoto } from '#/hooks/device/send-photo';
import { usePhotoFailure } from '#/hooks/device/use-photo-failure';
import { useSubmission } from '#/hooks/forms/use-submission';
import { useTranslate } from '#/i18n/use-translate';
import { pictures } from '#/platform/image-picker';
import type { Picture } from '#/platform/image-picker/types';
import { useAppSelector } from '#/state/hooks';
import { invokeAsync } from '#/utils/deferred';
import type { CameraResult } from './camera/use-shelf-camera';
import { usePhotosUpload } from './use-photos-upload';

/** Maximum size of the photos. Small packs are still recognisable on them. */
const photoSize = { maxWidth: 1600, maxHeight: 1600, quality: 0.8, hasBase64: true };

/** Milliseconds between two system windows, since one can't open while the other is closing. */
const closeAnimationMs = 500;

type Window = 'choices' | 'camera' | 'viewer' | 'deletion';

/** Adds, shows and deletes the photo in one slot of a task. */
export function usePhotoSlot(executionId: string, imageId = '') {
  const { Translate } = useTranslate();
  const upload = usePhotosUpload();
  const showFailure = usePhotoFailure();
  const isPhotoChanging = useAppSelector(({ ocelis }) => ocelis.isPhotoChanging);
  const [window, open] = useState<Window>();

  /** Sends the photo that `get` returns, if there is one. */
  const sendNew = async (get: () => Promise<Picture | undefined>) => {
    try {
      const picture = await get();
      if (picture)
        await sendPhoto(picture, (image) => upload.handleUploadImage(image, executionId));
    } catch (error) {
      showFailure(error);
    }
  };
  const { submit: sendChosen } = useSubmission(sendNew);
  // Some browsers never tell that no file was chosen. A photo from the camera must not wait for that.
  const { submit: sendTaken } = useSubmission(sendNew);

  const requestPermission = (
    names: Parameters<typeof RuntimePermission>[0],
    permission_settings_dialog_title: string,
    permission_settings_dialog_description: string,
  ) =>
    RuntimePermission(names, {
      permission_settings_dialog_title,
      permission_settings_dialog_description,
      permission_settings_dialog_open_settings: Translate.camera_setting,
      permission_settings_dialog_cancel: Translate.Profile_cancel,
    });
  const { CAMERA, STORAGE } = RuntimePermission.PERMISSIONS;

  return {
    ...upload,
    /** True while any photo is being sent or deleted, since this happens one by one. */
    isDisabled: upload.isBusy || isPhotoChanging,
    window,
    open,
    close: () => open(undefined),

    chooseCameraImage: async (): Promise<void> => {
      open(undefined);
      const { camera_access_subTitle, camera_access_title } = Translate;
      const { granted } = await requestPermission(
        CAMERA,
        camera_access_title,
        camera_access_subTitle,
      );
      if (granted) open('camera');
    },
    chooseGalleryImage: async (): Promise<void> => {
      open(undefined);
      const { gallery_access_subTitle, gallery_access_title } = Translate;
      const { granted } = await requestPermission(
        STORAGE,
        gallery_access_title,
        gallery_access_subTitle,
      );
      if (!granted) return;
      invokeAsync(() => void sendChosen(() => pictures.choose(photoSize)), closeAnimationMs);
    },
    takeFromCamera: (result: CameraResult): void => {
      open(undefined);
      if (result.status === 'success')
        void sendTaken(() => pictures.shrink(result.photo, photoSize));
    },
    deletePhoto: (): void => {
      open(undefined);
      void upload.handleDeleteImage(imageId, executionId);
    },
  };
}

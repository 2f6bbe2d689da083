import { useRef, useState } from 'react';
import { RuntimePermission } from '#/hooks/device/runtime-permission';
import { usePhotosUpload } from '#/hooks/targets/use-photos-upload';
import { useTranslate } from '#/i18n/use-translate';
import { pictures } from '#/platform/pictures';
import type { Picture } from '#/platform/pictures/types';
import { invokeAsync } from '#/utils/deferred';
import type { CameraResult } from './camera/use-shelf-camera';

/** Small packs can still be told apart at this size. */
const photoSize = { maxWidth: 1600, maxHeight: 1600, quality: 0.8, hasBase64: true };

/** Two windows of the system can't open and close at the same time. */
const closingTime = 500;

type Window = 'choices' | 'camera' | 'viewer' | 'deletion';

/** Fills one place for a photo of a task, shows what it holds, and empties it. */
export function usePhotoSlot(executionId: string, imageId = '') {
  const { Translate } = useTranslate();
  const upload = usePhotosUpload();
  const isPicking = useRef(false);
  const [window, open] = useState<Window>();
  const [unsent, setUnsent] = useState<Picture>();

  /** Forgets the file once the photo has arrived. Until then it can be sent again. */
  const send = async (picture: Picture) => {
    if (!picture.base64) return;
    const isTaken = await upload.handleUploadImage(picture.base64, executionId);
    if (isTaken === undefined) return;
    setUnsent(isTaken ? undefined : picture);
    if (isTaken) await pictures.remove(picture);
  };

  /** Sends what the user gets, if they get anything. */
  const sendNew = async (get: () => Promise<Picture | undefined>) => {
    if (isPicking.current) return;
    isPicking.current = true;
    try {
      const picture = await get();
      if (picture) await send(picture);
    } catch (error) {
      console.warn('No photo could be had.', error);
    } finally {
      isPicking.current = false;
    }
  };

  const ask = (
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
    window,
    open,
    close: () => open(undefined),
    /** Only after a photo that has not arrived. */
    sendAgain: unsent && (() => void send(unsent)),
    closeResult: (): void => {
      upload.requestCloseModal();
      setUnsent(undefined);
      if (unsent) pictures.remove(unsent).catch(() => {});
    },

    chooseCameraImage: async (): Promise<void> => {
      open(undefined);
      const { camera_access_subTitle, camera_access_title } = Translate;
      const { granted } = await ask(CAMERA, camera_access_title, camera_access_subTitle);
      if (granted) open('camera');
    },
    chooseGalleryImage: async (): Promise<void> => {
      open(undefined);
      const { gallery_access_subTitle, gallery_access_title } = Translate;
      const { granted } = await ask(STORAGE, gallery_access_title, gallery_access_subTitle);
      if (granted) invokeAsync(() => void sendNew(() => pictures.choose(photoSize)), closingTime);
    },
    takeFromCamera: (result: CameraResult): void => {
      open(undefined);
      if (result.status === 'success') void sendNew(() => pictures.shrink(result.photo, photoSize));
    },
    deletePhoto: (): void => {
      open(undefined);
      void upload.handleDeleteImage(imageId, executionId);
    },
  };
}

import { useTranslate } from '#/i18n/use-translate';
import type { CameraWords } from '#/platform/image-picker/types';

/** Returns the texts of the pop-up in which a browser takes photos. */
export function useCameraWords(): CameraWords {
  const { Translate, translateTo } = useTranslate();
  return {
    takePhoto: Translate.Profile_take_photo,
    cancel: Translate.Profile_cancel,
    noCamera:
      translateTo('camera.unavailable') ||
      'The camera can’t be used here. You can choose a photo instead.',
    chooseFile: Translate.Profile_photo_library,
  };
}

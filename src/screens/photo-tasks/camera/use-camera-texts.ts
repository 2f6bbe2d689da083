import { useTranslate } from '#/i18n/use-translate';

const english = {
  permission: 'Camera permission is required to use this app',
  grantPermission: 'Grant Permission',
  noCamera: 'No camera device found.',
  back: 'Back',
  takePhoto: 'Take photo',
  retake: 'Retake',
  confirm: 'Confirm',
  processingImage: 'Checking your photo',
  holdStraight: 'Hold your phone straight',
  turnedDown: 'Please take another photo',
  keep: 'Use it anyway',
  Blur: 'It is blurred. Hold your phone still.',
  Contrast: 'It is too dark or too pale. Turn on the light.',
  Glare: 'It has bright reflections. Switch off the flash, or step aside a little.',
};

type CameraText = keyof typeof english;

/** Returns the function that reads a text of the camera. It is English where there is no other. */
export function useCameraTexts(): (name: CameraText) => string {
  const { translateTo } = useTranslate();
  return (name) => translateTo(`shelf_camera.${name}`) || english[name];
}

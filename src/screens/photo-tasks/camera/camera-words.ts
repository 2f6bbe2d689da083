/** The texts of the camera, which are English in all countries. */
export const cameraTexts = {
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
};

export const faultTexts = {
  Blur: 'It is blurred. Hold your phone still.',
  Contrast: 'It is too dark or too pale. Turn on the light.',
  Glare: 'It has bright reflections. Switch off the flash, or step aside a little.',
};

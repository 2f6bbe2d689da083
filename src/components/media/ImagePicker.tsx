import type { Ref } from 'react';
import type { View } from 'react-native';
import { useTranslate } from '#/i18n/use-translate';
import { ChoiceSheet } from './ChoiceSheet';

export interface ImagePickerProps {
  isVisible: boolean;
  onRequestClose?: () => void;
  chooseGalleryImage?: () => void;
  chooseCameraImage?: () => void;
  enablePhotoLibrary?: boolean;
  testId?: string;
  onRef?: Ref<View>;
}

/**
 * Lets the user choose between camera and gallery. The parent component gets the image and closes
 * the sheet.
 */
export function ImagePicker({
  chooseGalleryImage,
  chooseCameraImage,
  enablePhotoLibrary = true,
  testId = '',
  ...sheet
}: ImagePickerProps) {
  const { Translate } = useTranslate();
  const library = {
    title: Translate.Profile_photo_library,
    onPress: chooseGalleryImage,
    hasSeparator: true,
    testID: `vw_choose_gallery_image${testId}`,
    textTestID: `vw_photo_library_text${testId}`,
  };
  const camera = {
    title: Translate.Profile_take_photo,
    onPress: chooseCameraImage,
    testID: `vw_choose_camera${testId}`,
    textTestID: `vw_take_photo_text${testId}`,
  };
  return (
    <ChoiceSheet
      {...sheet}
      choices={enablePhotoLibrary ? [library, camera] : [camera]}
      testId={testId}
    />
  );
}

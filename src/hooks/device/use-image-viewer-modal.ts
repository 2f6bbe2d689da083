import { useState } from 'react';
import { useLanguage } from '#/hooks/language/use-language';

/** Keeps the state of an image viewer, which always opens at the first image. */
export function useImageViewerModal<Image>(images: readonly Image[] | undefined) {
  const { currentLanguageCode } = useLanguage();
  const [showImageModal, setShown] = useState(false);
  const [index, setIndex] = useState(0);
  const show = (isShown: boolean) => () => {
    setShown(isShown);
    setIndex(0);
  };
  return {
    showImageModal,
    onImagePress: show(true),
    closeImageModal: show(false),
    onStepChange: setIndex,
    currentImage: images?.[index],
    currentLanguageCode,
  };
}

import { useRef, useState } from 'react';
import type { TransparentBackgroundModalHandle } from '#/types/common';

/** Image picker options for a round profile image, which is sent as base64. */
const imageConfiguration = { isCropped: true, hasBase64: true, maxWidth: 800, maxHeight: 800 };

/** Opens and closes the menus of an image upload. */
export function useImageUpload() {
  const [imagePickerVisible, setImagePickerVisible] = useState(false);
  const [modalVisible, setModalVisible] = useState(false);
  const modalRef = useRef<TransparentBackgroundModalHandle>(null);
  return {
    imagePickerVisible,
    setImagePickerVisible,
    /** For a pop-up of the screen. Not used by the app. */
    modalVisible,
    setModalVisible,
    modalRef,
    imageConfiguration,
    showUploadModal: () => modalRef.current?.show(),
    /** Closes the menu that `showUploadModal` opens, in spite of its name. */
    closeMarkAllReadModal: () => modalRef.current?.hide(),
  };
}

import { useRef, useState } from 'react';
import type { TransparentBackgroundModalHandle } from '#/types/common';

/** For a round profile image that is sent as base64. */
const imageConfiguration = { isCropped: true, hasBase64: true, maxWidth: 800, maxHeight: 800 };

/** Keeps which menu for choosing an image is open. */
export function useImageUpload() {
  const [imagePickerVisible, setImagePickerVisible] = useState(false);
  const modalRef = useRef<TransparentBackgroundModalHandle>(null);
  return {
    imagePickerVisible,
    setImagePickerVisible,
    modalRef,
    imageConfiguration,
    showUploadModal: () => modalRef.current?.show(),
    closeMarkAllReadModal: () => modalRef.current?.hide(),
  };
}

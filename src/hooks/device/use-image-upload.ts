import { useRef, useState } from 'react';
import type { TransparentBackgroundModalHandle } from '#/components/popups/TransparentBackgroundModal';

/** For a round picture that goes to the account as text. */
const imageConfiguration = { isCropped: true, hasBase64: true, maxWidth: 800, maxHeight: 800 };

/** Which choice of a picture's source is open. */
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

import { useState } from 'react';
import { pictures } from '#/platform/image-picker';
import type { Picture } from '#/platform/image-picker/types';

const deleteFile = (photo: Picture): void => {
  pictures.remove(photo).catch(() => {});
};

/**
 * Sends photos as base64. A photo that has failed is kept for a retry; the files of all others are
 * deleted. `upload` returns undefined while another upload is running.
 */
export function usePhotoSending<Target>(
  upload: (image: string, target: Target) => Promise<boolean | undefined>,
) {
  const [unsent, setUnsent] = useState<{ photo: Picture; target: Target }>();
  const sendPhoto = async (photo: Picture, target: Target): Promise<void> => {
    if (!photo.base64) return;
    const isAccepted = await upload(photo.base64, target);
    if (isAccepted === undefined) return;
    setUnsent(isAccepted ? undefined : { photo, target });
    if (isAccepted) deleteFile(photo);
  };
  return {
    sendPhoto,
    /** Sends the failed photo again; undefined if there is none. */
    sendAgain: unsent && (() => void sendPhoto(unsent.photo, unsent.target)),
    dropUnsentPhoto: (): void => {
      setUnsent(undefined);
      if (unsent) deleteFile(unsent.photo);
    },
  };
}

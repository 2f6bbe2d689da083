import { useState } from 'react';
import { pictures } from '#/platform/image-picker';
import type { Picture } from '#/platform/image-picker/types';

const deleteFile = (photo: Picture): void => {
  pictures.remove(photo).catch(() => {});
};

/**
 * Sends photos as texts. One that has not arrived is kept for another try; the files of all others
 * are deleted. `upload` gives nothing while something else is on its way.
 */
export function usePhotoSending<Place>(
  upload: (image: string, place: Place) => Promise<boolean | undefined>,
) {
  const [unsent, setUnsent] = useState<{ photo: Picture; place: Place }>();
  const sendPhoto = async (photo: Picture, place: Place): Promise<void> => {
    if (!photo.base64) return;
    const isTaken = await upload(photo.base64, place);
    if (isTaken === undefined) return;
    setUnsent(isTaken ? undefined : { photo, place });
    if (isTaken) deleteFile(photo);
  };
  return {
    sendPhoto,
    /** Sends the photo that has not arrived once more; undefined without one. */
    sendAgain: unsent && (() => void sendPhoto(unsent.photo, unsent.place)),
    dropUnsentPhoto: (): void => {
      setUnsent(undefined);
      if (unsent) deleteFile(unsent.photo);
    },
  };
}

import { useRef, useState } from 'react';
import { pictures } from '#/platform/image-picker';
import type { Picture } from '#/platform/image-picker/types';
import { wait } from '#/utils/deferred';
import { useCameraWords } from './use-camera-words';
import { usePhotoFailure } from './use-photo-failure';

interface CaptureOptions {
  /** Largest size of a photo's file, in bytes. */
  maxFileSize?: number;
  imageWidth?: number;
  imageHeight?: number;
  quality?: number;
}

/** Factor for size and quality of a photo whose file is too large. It is made smaller once. */
const smaller = 0.75;

/** Milliseconds until the camera's own window has closed; what opens meanwhile would go with it. */
const closeAnimationMs = 500;

/** Largest size of a photo's file in bytes, unless the caller sets another. */
const usualFileSize = 10 * 1024 * 1024;

/** Takes photos for an upload and looks after their files. */
export function useImageCapture({
  maxFileSize = usualFileSize,
  imageWidth = 800,
  imageHeight = 800,
  quality = 0.8,
}: CaptureOptions = {}) {
  const words = useCameraWords();
  const showFailure = usePhotoFailure();
  const [isLoading, setShown] = useState(false);
  const isBusy = useRef(false);
  const photos = useRef<Picture[]>([]);

  /**
   * Marks the camera as busy. The screen does so too while it uploads: no photo can be taken then.
   */
  const setLoading = (value: boolean) => {
    isBusy.current = value;
    setShown(value);
  };

  const capture = async (): Promise<Picture | null> => {
    const photo = await pictures.takePhoto(words, {
      maxWidth: imageWidth,
      maxHeight: imageHeight,
      quality,
    });
    if (!photo || photo.size <= maxFileSize) return photo ?? null;
    return pictures.shrink(photo, {
      maxWidth: Math.round(imageWidth * smaller),
      maxHeight: Math.round(imageHeight * smaller),
      quality: quality * smaller,
    });
  };

  /** Takes a photo. Null when none was taken, undefined when one is being taken already. */
  const takePhoto = async (): Promise<Picture | null | undefined> => {
    if (isBusy.current) return undefined;
    setLoading(true);
    const photo = await capture().catch((error) => {
      showFailure(error);
      return null;
    });
    if (photo) photos.current.push(photo);
    await wait(closeAnimationMs);
    setLoading(false);
    return photo;
  };

  /** Deletes the files of all photos taken so far. */
  const cleanup = async (): Promise<void> => {
    const files = photos.current.splice(0);
    await Promise.allSettled(files.map((photo) => pictures.remove(photo)));
  };

  return { takePhoto, cleanup, isLoading, setLoading };
}

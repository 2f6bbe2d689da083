import { pictures } from '#/platform/image-picker';
import type { Picture } from '#/platform/image-picker/types';

/** Sends a photo as base64, and then deletes its file. */
export async function sendPhoto(
  photo: Picture,
  upload: (image: string) => Promise<unknown>,
): Promise<void> {
  if (photo.base64) await upload(photo.base64);
  pictures.remove(photo).catch(() => {});
}

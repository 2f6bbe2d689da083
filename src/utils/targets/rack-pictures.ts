import type { RackPicture, RackPictures } from '#/types/activities';

/** The fields that belong to all pictures. Each other field is a picture. */
const sharedFields: readonly string[] = ['thumbnailId', 'thumbnailImageUrl', 'title', 'excerpt'];

export function listRackPictures(pictures: RackPictures | null | undefined): RackPicture[] {
  return Object.entries(pictures ?? {})
    .filter(([name]) => !sharedFields.includes(name))
    .map(([, picture]) => picture as RackPicture);
}

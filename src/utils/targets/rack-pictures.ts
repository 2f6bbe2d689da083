import type { RackPicture, RackPictures } from '#/types/activities';

const aboutAll: readonly string[] = ['thumbnailId', 'thumbnailImageUrl', 'title', 'excerpt'];

export function listRackPictures(pictures: RackPictures | null | undefined): RackPicture[] {
  return Object.entries(pictures ?? {})
    .filter(([name]) => !aboutAll.includes(name))
    .map(([, picture]) => picture as RackPicture);
}

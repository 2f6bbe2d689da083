import type { ContentItem, ContentPicture } from '#/types/content';

const isThumbnail = ({ id }: ContentPicture) => Boolean(id?.toLowerCase().includes('thumbnail'));

/** Finds the picture that represents a whole category of displays. */
export const findThumbnail = ({ images }: Pick<ContentItem, 'images'>) => images?.find(isThumbnail);

export const listDisplays = ({ images }: Pick<ContentItem, 'images'>) =>
  images?.filter((picture) => !isThumbnail(picture)) ?? [];

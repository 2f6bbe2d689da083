import type { ContentItem, ContentPicture } from '#/state/global/types';

const isThumbnail = ({ id }: ContentPicture) => Boolean(id?.toLowerCase().includes('thumbnail'));

/** The picture that stands for a whole category of displays. */
export const findThumbnail = ({ images }: Pick<ContentItem, 'images'>) => images?.find(isThumbnail);

/** The racks or coolers of a category. */
export const listDisplays = ({ images }: Pick<ContentItem, 'images'>) =>
  images?.filter((picture) => !isThumbnail(picture)) ?? [];

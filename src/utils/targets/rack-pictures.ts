import type { RackCardItem } from '#/components/loyalty/RacksAndCoolersList';
import type { LocalisedText } from '#/state/global/types';

/** A model of a rack or a cooler that counts for a target. */
export interface RackPicture extends RackCardItem {
  imageId: string | number;
}

/**
 * Images of racks and coolers as the server sends them: either a list, or a record that also
 * contains texts about all of them.
 */
export type RackPictures =
  RackPicture[] | Record<string, RackPicture | LocalisedText | string | null>;

const aboutAll: readonly string[] = ['thumbnailId', 'thumbnailImageUrl', 'title', 'excerpt'];

export function listRackPictures(pictures: RackPictures | null | undefined): RackPicture[] {
  return Object.entries(pictures ?? {})
    .filter(([name]) => !aboutAll.includes(name))
    .map(([, picture]) => picture as RackPicture);
}

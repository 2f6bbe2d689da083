import { CacheService } from '#/api/cache-service';
import { AppImagesId, ContentTag } from '#/constants';
import { useContent } from '#/hooks/content/use-content';

const imageIds: readonly string[] = Object.values(AppImagesId);

/** Returns images of the app that are part of the content. */
export function useAppImage() {
  const { handleContentData } = useContent();

  /**
   * Returns the address of a content image by its id. Any other string is treated as an address.
   */
  const getAppImagesById = (id: string): string | null => {
    if (!imageIds.includes(id)) return id;
    const key = `AppImages_${id}`;
    const known = CacheService.getCache<string>(key);
    if (known) return known;
    const [item] = handleContentData(ContentTag.APP_IMAGES) ?? [];
    const address = item?.images?.find((image) => image.id === id)?.image ?? null;
    CacheService.setCache(key, address);
    return address;
  };

  return { getAppImagesById };
}

import { CacheService } from '#/api/cache-service';
import { AppImagesId, ContentTag } from '#/constants';
import { useContent } from '#/hooks/content/use-content';

const imageIds: readonly string[] = Object.values(AppImagesId);

/** Pictures of the app that come with the content. */
export function useAppImage() {
  const { handleContentData } = useContent();

  /** The address of a picture. What is none of the content's ids is one already. */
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

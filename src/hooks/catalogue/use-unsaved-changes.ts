import { CacheService, CONSTANTS } from '#/api/cache-service';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';

/** Keeps the user on a list of products whose changed quantities have not reached the basket. */
export function useUnsavedChangesAction() {
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const { RedirectToView } = useNavigate();

  /** Whether the user has to decide about the changes first. */
  const handleValidateUnsavedChanges = (event?: { preventDefault?: () => void }): boolean => {
    const changes = CacheService.getCache<object>(CONSTANTS.updatedProductList);
    if (!isNewDesignEnabled || Object.keys(changes ?? {}).length === 0) return false;
    event?.preventDefault?.();
    RedirectToView(views.unsavedModalView);
    return true;
  };

  return { handleValidateUnsavedChanges };
}

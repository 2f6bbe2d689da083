import type { RecordId } from '#/domain/pricing/types';
import { useFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useAppSelector } from '#/state/hooks';

/** The route whose products the user orders, where the range is divided so. */
export function useChosenRoute(): RecordId | undefined {
  const { ProductCatalog_UseCategoriesAPI } = useFeatureFlagHook();
  const routeTypeId = useAppSelector((state) => state.product.selectedRouteTypeId);
  return (ProductCatalog_UseCategoriesAPI && routeTypeId) || undefined;
}

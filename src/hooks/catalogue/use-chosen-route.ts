import { useFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useAppSelector } from '#/state/hooks';
import type { RecordId } from '#/types/common';

/** Returns the delivery route that the user orders for, if the catalogue is divided into routes. */
export function useChosenRoute(): RecordId | undefined {
  const { ProductCatalog_UseCategoriesAPI } = useFeatureFlagHook();
  const routeTypeId = useAppSelector((state) => state.product.selectedRouteTypeId);
  return (ProductCatalog_UseCategoriesAPI && routeTypeId) || undefined;
}

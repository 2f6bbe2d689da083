import { useAppSelector } from '#/state/hooks';
import { selectCategories, selectSuggestedOrder } from '#/state/selectors';

/**
 * Returns the delivery categories that have suggestions; none in countries without delivery
 * categories.
 */
export function useSuggestedProviders() {
  const categories = useAppSelector(selectCategories);
  const suggestedOrder = useAppSelector(selectSuggestedOrder);
  const routes = new Set(suggestedOrder.map(({ product }) => String(product.routeTypeId)));
  return categories.filter(({ routeTypeId }) => routes.has(String(routeTypeId)));
}

import { useAppSelector } from '#/state/hooks';
import { selectCategories, selectSuggestedOrder } from '#/state/selectors';

/** The delivery categories that something is suggested of. Countries without such have none. */
export function useSuggestedProviders() {
  const categories = useAppSelector(selectCategories);
  const suggestedOrder = useAppSelector(selectSuggestedOrder);
  const routes = new Set(suggestedOrder.map(({ product }) => String(product.routeTypeId)));
  return categories.filter(({ routeTypeId }) => routes.has(String(routeTypeId)));
}

import { checkIsSnacksAndBeverages } from '#/domain/pricing/product-filters';
import { useEnv } from '#/hooks/api/use-env';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useAppStore } from '#/state/hooks';

/** Returns a function that opens the tab with all products from an empty tab of the catalogue. */
export function useAllProducts() {
  const store = useAppStore();
  const { API_SITE_ID } = useEnv();
  const { RedirectToView } = useNavigate();
  return () => {
    const { currentStore } = store.getState().store;
    const isDivided = checkIsSnacksAndBeverages(API_SITE_ID, currentStore?.userCategoryType);
    RedirectToView(views.order, {
      screen: isDivided ? views.productCatalogue : views.browseBrands,
    });
  };
}

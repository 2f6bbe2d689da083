import { useProduct } from '#/hooks/catalogue/use-product';
import { useProductFormatting } from '#/hooks/catalogue/use-product-api';
import { usePromotion } from '#/hooks/catalogue/use-promotion';
import { useAppStore } from '#/state/hooks';
import { selectCurrentStore } from '#/state/selectors';

/**
 * Returns a function that loads the store's catalogue from the server, even if the device has a
 * cached one.
 */
export function useCatalogueRefresh(): () => Promise<void> {
  const store = useAppStore();
  const { getAllProducts, getAllProductsBFF, handleProductsandPromotions, isProductBff } =
    useProduct();
  const formatProducts = useProductFormatting();
  const { applyPromotionRules } = usePromotion();
  return async () => {
    if (isProductBff) {
      const permission = selectCurrentStore(store.getState())?.permissions;
      const catalogue = await getAllProductsBFF({ isOutdated: true });
      await handleProductsandPromotions(catalogue, permission);
    } else if (await getAllProducts()) {
      // The promotions have copies of their gifts, which may have sold out.
      applyPromotionRules();
      await formatProducts();
    }
  };
}

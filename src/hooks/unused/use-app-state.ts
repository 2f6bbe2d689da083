import { shallowEqual } from 'react-redux';
import { useAppSelector } from '#/state/hooks';
import type { RootState } from '#/state/root-state';

function select({ store, global, product, order, productCart }: RootState) {
  const { currentStore } = store;
  const { dataLoaded, cartProducts } = productCart;
  return {
    storeId: currentStore?.storeId,
    returnAllowed: currentStore?.returnAllowed,
    location: currentStore?.location,
    permission: currentStore?.permissions,
    businessModelType: currentStore?.businessModelType,
    promotionsContent: global.promotionsContent,
    isProductLoading: product.loading,
    products: product.products,
    depositsProduct: product.depositsProduct,
    splitRule: order.splitRule,
    allPromotionalProductsLoaded: dataLoaded.allPromotionalProductsLoaded,
    formattedProductsLoaded: dataLoaded.formattedProductsLoaded,
    splitRulesLoaded: dataLoaded.splitRulesLoaded,
    basketRewardProducts: cartProducts.cartproducts.some((line) => line.product.isRewardProduct),
  };
}

/** Returns the values that catalogue and basket screens share. */
export const useAppState = () => useAppSelector(select, shallowEqual);

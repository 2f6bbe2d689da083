import { YourDeposits } from '#/components/products/deposits/YourDeposits';
import { ClearBasketType, ProductsType } from '#/constants';
import { useFeatureFlagHook, useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { CLEAR_ALL_BASKET_MODAL, eventBus } from '#/hooks/app/event-bus';
import { useProductCounter } from '#/hooks/basket/use-product-counter';
import type { ProductSettings } from '#/hooks/catalogue/use-product-settings';
import { views } from '#/hooks/navigation/routes';
import { useAppSelector } from '#/state/hooks';
import { selectKnownProducts } from '#/state/selectors';

/** Removes all returns of one kind, and closes the question whether to empty the whole basket. */
function useRemoveReturns(kind: string) {
  const { handleEmptyCart } = useProductCounter();
  return () => {
    void handleEmptyCart(kind);
    eventBus.publish(CLEAR_ALL_BASKET_MODAL, { visible: false });
  };
}

/**
 * Returns true if containers can be returned with this basket. Some countries take them only with
 * one category of products, or without any.
 */
function useIsDepositCategory(): boolean {
  const { checkCartTypeForDeposits, isDepositProductTypeBeverage } = useLocalFeatureFlag();
  const isAfhStore = useAppSelector((state) => Boolean(state.store.currentStore?.afhStore));
  const lines = useAppSelector((state) => state.productCart.productsData);
  const wanted =
    isDepositProductTypeBeverage && isAfhStore ? ProductsType.BEVERAGES : ProductsType.SNACKS;
  const hasWanted = lines.some(({ item }) => item?.categoryType?.toLowerCase() === wanted);
  return !checkCartTypeForDeposits || lines.length === 0 || hasWanted;
}

/** The containers that are returned with the order. */
export function DepositSection({ config }: { config: ProductSettings }) {
  const { Basket_Deposits } = useFeatureFlagHook();
  const hasGoods = useAppSelector((state) => state.productCart.productsData.length > 0);
  const isDepositCategory = useIsDepositCategory();
  const deposits = useAppSelector((state) => state.productCart.depositData) ?? [];
  const hasProducts = useAppSelector((state) => selectKnownProducts(state).length > 0);
  const emptyAll = useRemoveReturns(ClearBasketType.Deposits);
  // Returned containers lower the total, so they are shown whatever the category of the basket is.
  const isShown = isDepositCategory || deposits.length > 0;
  if (!Basket_Deposits || !hasProducts || !isShown) return null;
  return (
    <YourDeposits
      deposits={deposits}
      config={config}
      showDepositsOnly={!hasGoods}
      onAddRackToDeposit={() => config.methods.RedirectToView(views.depositsCatalogueView)}
      emptyAll={emptyAll}
      testID="basket_deposits"
    />
  );
}

/** The products that are returned with the order. */
export function ReturnSection({ config }: { config: ProductSettings }) {
  const returnAllowed = useAppSelector((state) => state.store.currentStore?.returnAllowed);
  const returns = useAppSelector((state) => state.productCart.returnableProducts.cartproducts);
  const emptyAll = useRemoveReturns(ClearBasketType.Returns);
  if (!returnAllowed) return null;
  return (
    <YourDeposits
      deposits={returns}
      isProductReturn
      config={config}
      onAddRackToDeposit={() => config.methods.RedirectToView(views.returnProductCatalogueView)}
      emptyAll={emptyAll}
      testID="basket_returns"
    />
  );
}

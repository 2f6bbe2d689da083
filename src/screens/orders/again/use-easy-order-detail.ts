import { ExpressOrderPopUpType, InstrumentationKeys } from '#/constants';
import { GetSortedProductsWithOutStock } from '#/domain/pricing/product-sorting';
import { getTotalQuantity } from '#/domain/pricing/quantities';
import { useFeatureFlagHook, useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { setUserDataBoolean } from '#/hooks/app/monitoring';
import { useAddAll, useAddable } from '#/hooks/basket/use-add-all';
import { useAppSelector } from '#/state/hooks';
import { selectCatalogue } from '#/state/selectors';
import type { SuggestedOrderLineRecord } from '#/types/carts';
import type { RecordId } from '#/types/common';
import type { OrderHistoryItem } from '#/types/orders';
import type { CatalogueProductRecord } from '#/types/products';
import { sumOf, toPositiveNumber } from '#/utils/decimals';
import { groupByKeyName } from '#/utils/lists';
import { useOneOrder } from '../use-one-order';

const noProducts: CatalogueProductRecord[] = [];

interface QuantityRules {
  useAcceptedQuantity: boolean;
  /** Rounds up parts of units, which the sales history of some countries has. */
  isRoundedUp: boolean;
}

const wasBought = ({ isPromotional, isReturn, IsDeposit }: OrderHistoryItem) =>
  !isPromotional && !isReturn && !IsDeposit;

/** Returns the ordered products that are still in the catalogue, in the catalogue's order. */
function createLines(
  items: readonly OrderHistoryItem[] | undefined,
  products: readonly CatalogueProductRecord[],
  { useAcceptedQuantity, isRoundedUp }: QuantityRules,
) {
  const ordered = groupByKeyName(items?.filter(wasBought) ?? [], 'id');
  return products.flatMap((product) => {
    const sameItems = ordered[product.id];
    if (!sameItems) return [];
    const quantity = sumOf(sameItems, (item) =>
      toPositiveNumber(useAcceptedQuantity ? item.acceptedQuantity : item.quantity),
    );
    return {
      id: product.id,
      product,
      outStock: product.outStock,
      displayOrder: product.displayOrder,
      quantity: isRoundedUp ? Math.ceil(quantity) : quantity,
      explanation: '',
    };
  });
}

const canBeOrdered = ({ product, quantity }: SuggestedOrderLineRecord) =>
  !product.outStock && quantity > 0 && toPositiveNumber(product.netPriceValue) > 0;

/** An earlier order at today's prices, and the function that adds its products to the basket. */
export function useEasyOrderDetail(id: RecordId) {
  const { Order_EasyOrders: usesSalesHistory, EasyOrder_UseAcceptedQuantity: useAcceptedQuantity } =
    useFeatureFlagHook();
  const { easyOrderRoundOff, shortCircuitOnNoValidProducts } = useLocalFeatureFlag();
  const addAll = useAddAll();
  const { order, ...loading } = useOneOrder({ id, isFromSalesHistory: usesSalesHistory });
  const catalogue = useAppSelector(selectCatalogue) ?? noProducts;
  const isRoundedUp = usesSalesHistory && easyOrderRoundOff;

  const lines = createLines(order?.items, catalogue, {
    useAcceptedQuantity,
    isRoundedUp,
  });
  const products = GetSortedProductsWithOutStock(lines, shortCircuitOnNoValidProducts);
  const available = products.filter(canBeOrdered);
  const { lines: addable, ...added } = useAddable(available);

  const addAndShowResult = async (newOrder = false) => {
    await addAll.addLines(addable, { newOrder });
    if (!newOrder) setUserDataBoolean(InstrumentationKeys.EasyOrderUsage, true);
    addAll.showPopup('added');
  };

  return {
    ...loading,
    order,
    products,
    totalQuantityInStock: getTotalQuantity({ suggestedProducts: available }),
    /** Quantity and amount that the button adds to the basket. */
    addedQuantity: added.totalQuantity,
    addedAmount: added.finalAmount,
    isPartOfOrder: added.isPartOfOrder,

    showAddAllToBasketPopup: () =>
      addAll.runOnce(undefined, () => {
        if (addable.length === 0) return;
        if (!addAll.isOfOtherCategory(addable)) return addAndShowResult();
        addAll.showPopup('otherCategory');
      }),
    startNewOrder: () =>
      addAll.runOnce('otherCategory', () => {
        addAll.hidePopup();
        return addAndShowResult(true);
      }),
    popUpType: ExpressOrderPopUpType.SOExpressOrder,
    isModalVisible: addAll.popup === 'added',
    /** True to ask whether the order replaces products of another category. */
    showSameCategoryProductPopup: addAll.popup === 'otherCategory',
    hideAddAllToBasketPopup: addAll.hidePopup,
    addProductsToCart: addAll.goToBasket,
    redirectToAllProducts: addAll.redirectToAllProducts,
  };
}

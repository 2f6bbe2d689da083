import { useSelector } from 'react-redux';
import { isSameId } from '#/domain/pricing/look-ups';
import type { RecordId, SuggestedOrderLine } from '#/domain/pricing/types';
import { useFeatureFlagHook, useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import type { RootState } from '#/state/root-state';
import { groupSuggestions, isAnyInBasket } from './suggestions';

const noLines: SuggestedOrderLine[] = [];

/** The suggested order by category, drawn again with each change of the basket. */
export function useMexicoSuggestedOrder() {
  const { Order_TotalPriceDecimalPlaces } = useFeatureFlagHook();
  const { isBffMultipleCartPersist, isBffProductsEnabled } = useGBFeatureFlagHook();
  const reduxCategories = useSelector((state: RootState) => state.product.categoriesLoadedFromAPI);
  const reduxSuggestedOrderItems = useSelector(
    (state: RootState) => state.productCart.extraData.suggestedOrder ?? noLines,
  );
  const promotionRules = useSelector((state: RootState) => state.promotion.promotionRules);
  const foodsProducts = useSelector((state: RootState) => state.productCart.foodsProducts);
  const persistedCartData = useSelector((state: RootState) => state.productCart.persistedCartData);

  const groups = groupSuggestions(
    { reduxCategories, reduxSuggestedOrderItems, promotionRules },
    Order_TotalPriceDecimalPlaces,
    isBffProductsEnabled,
  );
  const suggestedOrders = groups.map((group) => ({
    ...group,
    isAtLeastOneInBasket: isAnyInBasket(
      group.order.items,
      { foodsProducts, persistedCartData },
      isBffMultipleCartPersist,
    ),
  }));
  return {
    reduxCategories,
    reduxSuggestedOrderItems,
    suggestedOrders,
    getSuggestedOrderByRouteTypeId: (routeTypeId: RecordId) =>
      suggestedOrders.find(({ category }) => isSameId(category.routeTypeId, routeTypeId)),
  };
}

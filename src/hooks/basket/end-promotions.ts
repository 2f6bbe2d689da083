import { getRemoteFlags } from '#/api/remote-flags';
import { GetPromotionalProducts } from '#/domain/pricing/promotion-rules';
import { processPromotions } from '#/state/product/bff-response';
import { productsFormattedSuccess } from '#/state/product-cart/actions';
import { changeCart } from '#/state/product-cart/changes';
import { getExtraData } from '#/state/product-cart/snapshot';
import { allPromotionalProductSuccess, promotionProductSuccess } from '#/state/promotion/actions';
import type { AppThunk } from '#/state/thunk';
import type { RecordId } from '#/types/common';
import type { CatalogueProductRecord } from '#/types/products';
import type { PromotionRuleRecord } from '#/types/promotions';

/** Products contain copies of their promotions. */
function removePromotions(
  product: CatalogueProductRecord,
  endedIds: ReadonlySet<string>,
): CatalogueProductRecord {
  const { discount } = product;
  const entries = Object.entries(discount?.promotion ?? {});
  const running = entries.filter(([, entry]) => !endedIds.has(String(entry?.promoId)));
  if (running.length === entries.length) return product;
  return {
    ...product,
    discount: { ...discount, promotion: Object.fromEntries(running) },
    layeredPrice: undefined,
    fixedDiscountPrice: undefined,
  };
}

/** Removes promotions from rules, catalogue and basket. Returns the remaining rules. */
export const endPromotionsAction =
  (ids: readonly RecordId[]): AppThunk<PromotionRuleRecord[]> =>
  (dispatch, getState) => {
    const { product, productCart, promotion } = getState();
    const { formattedProducts = [], isProductBff, location } = productCart.extraData;
    const { isBffMultipleCartPersist } = getRemoteFlags();
    const { promotionRules } = promotion;
    const endedIds = new Set(ids.map(String));
    const promoList = (promotionRules.promotions ?? []).filter(
      ({ id }) => !endedIds.has(String(id)),
    );
    const rules = { ...promotionRules, promotions: promoList };
    const products = formattedProducts.map((entry) => removePromotions(entry, endedIds));
    const result = isProductBff
      ? processPromotions(products).promotion
      : GetPromotionalProducts(rules, product.products);

    dispatch(promotionProductSuccess({ payload: rules }));
    dispatch(
      changeCart(productsFormattedSuccess, {
        products,
        isProductBff,
        location,
        promoList,
        isBffMultipleCartPersist,
        categoriesLoadedFromAPI: product.categoriesLoadedFromAPI,
      }),
    );
    dispatch(
      allPromotionalProductSuccess({
        payload: { ...result, isBffMultipleCartPersist },
        promoList,
        IsPromotionPurchaseAmountWithVAT: rules.metadata?.IsPromotionPurchaseAmountWithVAT,
        extraData: getExtraData(getState()),
      }),
    );
    return promoList;
  };

import { environment } from '#/api/environment';
import { getRemoteFlags } from '#/api/remote-flags';
import { getCountryFlags } from '#/domain/pricing/country-flags';
import { findById, groupBy, isSameId } from '#/domain/pricing/look-ups';
import { checkIsSnacksAndBeverages } from '#/domain/pricing/product-filters';
import type { CatalogueProductRecord, RecordId } from '#/domain/pricing/types';
import { getBasketLines, getShownCategory } from '#/hooks/basket/basket-lines';
import type { SuggestedSKURecord } from '#/state/product/types';
import type { RootState } from '#/state/root-state';
import { selectKnownProducts } from '#/state/selectors';

type SuggestedSKU = SuggestedSKURecord['skus'][number];

const shownSuggestions = 8;

/** Kinds of one product take each other's place: the suggested one may be sold out. */
function findRelated(
  products: readonly CatalogueProductRecord[],
  { id, parentId }: SuggestedSKU,
): CatalogueProductRecord | undefined {
  const anchor =
    findById(products, id) ?? (parentId && findById(products, parentId, 'productParentId'));
  if (!anchor) return undefined;
  const { externalId } = anchor;
  const kinds = externalId ? groupBy(products, 'externalId').get(externalId) : [anchor];
  return kinds?.find(({ outStock }) => !outStock);
}

/** How the catalogue's product of a suggestion is found, by country. */
function createSearch(state: RootState) {
  const { API_SITE_ID } = environment;
  const { productCart, store } = state;
  const products = selectKnownProducts(state);
  const { userCategoryType } = store.currentStore ?? {};
  const cartType = productCart.cartType?.toLowerCase();
  const isHalved = checkIsSnacksAndBeverages(API_SITE_ID, userCategoryType);
  if (!isHalved && getCountryFlags(API_SITE_ID).isMexico) {
    return (sku: SuggestedSKU) => findRelated(products, sku);
  }
  return ({ id }: SuggestedSKU) => {
    const found = findById(products, id);
    const isOfCart = !isHalved || (cartType && found?.categoryType?.toLowerCase() === cartType);
    return found && !found.outStock && isOfCart ? found : undefined;
  };
}

/** Ids of the products that the server suggests and no basket holds, the most wanted first. */
export function findSuggestions(state: RootState): RecordId[] {
  const skus = state.product.suggestedSKUs?.skus ?? [];
  if (skus.length === 0) return [];
  const held = new Set(getBasketLines(state).map(({ id }) => String(id)));
  const search = createSearch(state);
  const { routeTypeId: shownRoute } = getShownCategory(state);
  const isRouteKept = getRemoteFlags().isNewDesignEnabledMexico;

  const found = skus.flatMap((sku) => {
    const product = held.has(String(sku.id)) ? undefined : search(sku);
    if (!product || held.has(String(product.id))) return [];
    const routeTypeId = product.routeTypeId ?? sku.routeTypeId;
    if (isRouteKept && !isSameId(routeTypeId, shownRoute)) return [];
    // Two suggestions may lead to one product.
    held.add(String(product.id));
    return { id: product.id, priority: Number(sku.priority ?? 0) };
  });
  return found
    .sort((a, b) => a.priority - b.priority)
    .slice(0, shownSuggestions)
    .map(({ id }) => id);
}

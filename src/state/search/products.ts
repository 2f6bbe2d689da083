import type { ApiConfig } from '#/api/api-config';
import { responseStatus } from '#/constants';
import { keep } from '#/domain/pricing/look-ups';
import type { CatalogueProductRecord } from '#/domain/pricing/types';
import { isCurrentStore } from '../current-store';
import { SearchElasticProductsApi } from '../digital-order/product-search';
import { showOverlayAction } from '../overlay/actions';
import type { AppThunk } from '../thunk';
import {
  clearRecentSearchText,
  recentSearchProductsSuccess,
  searchProductsSuccess,
} from './actions';
import { toSearchForm } from './phrases';

/** The names of a catalogue as they are compared, worked out once. */
function readNames(products: readonly CatalogueProductRecord[], langCode: string) {
  return keep(products, `names in ${langCode}`, () =>
    products.map(({ displayName }) => {
      const name = typeof displayName === 'string' ? displayName : displayName?.[langCode];
      return name === undefined ? null : toSearchForm(name);
    }),
  );
}

/** Frozen, the state store takes products as they are instead of walking through each. */
const pick = (
  products: readonly CatalogueProductRecord[],
  isFound: (product: CatalogueProductRecord, index: number) => boolean | undefined,
): CatalogueProductRecord[] => products.filter(isFound).map((product) => Object.freeze(product));

function findProducts(
  products: readonly CatalogueProductRecord[],
  searchPhrase: string,
  langCode: string,
): CatalogueProductRecord[] {
  if (!searchPhrase) return [];
  const phrase = toSearchForm(searchPhrase);
  const names = readNames(products, langCode);
  return pick(products, (_product, index) => names[index]?.includes(phrase));
}

/** For the way into a search: its first letter finds its products as fast as the next ones. */
export const prepareProductSearchAction =
  ({ langCode }: { langCode: string }): AppThunk =>
  (_dispatch, getState) => {
    const { dataLoaded, extraData } = getState().productCart;
    if (!dataLoaded.formattedProductsLoaded) return;
    readNames(extraData.formattedProducts ?? [], langCode);
  };

/** Looks through the names of the catalogue. */
export const fetchSearchedProductsAction =
  ({ searchPhrase, langCode }: { searchPhrase: string; langCode: string }): AppThunk =>
  (dispatch, getState) => {
    const products = getState().productCart.extraData.formattedProducts ?? [];
    const payload = findProducts(products, searchPhrase, langCode);
    dispatch(searchProductsSuccess({ payload, searchText: searchPhrase }));
  };

let lastSearch = 0;

/** Has the server search. Only the answer to the last question counts. */
export const fetchSearchedProductsBffAction =
  ({ searchPhrase }: { searchPhrase: string }, config: ApiConfig): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    lastSearch += 1;
    const search = lastSearch;
    const isOver = () => search !== lastSearch || !isCurrentStore(getState(), config.STOREID);
    const show = (payload: CatalogueProductRecord[], searchText?: string) =>
      dispatch(searchProductsSuccess({ payload, searchText }));
    try {
      const response = await SearchElasticProductsApi.searchElasticProducts(config, {
        searchPhrase: searchPhrase.toLowerCase(),
      });
      if (isOver()) return;
      if (response.status === responseStatus.OK) {
        const found = new Set(response.data.map(({ externalId }) => externalId));
        const products = getState().productCart.extraData.formattedProducts ?? [];
        show(
          pick(products, ({ externalId }) => found.has(externalId)),
          searchPhrase,
        );
        return;
      }
      show([]);
      // The sign-in guard answers a refused token.
      if (response.status !== responseStatus.UNAUTHORIZED) {
        dispatch(showOverlayAction(response.data, true));
      }
    } catch (failure) {
      if (isOver()) return;
      const { status } = (failure ?? {}) as { status?: number };
      if (status === responseStatus.NOT_FOUND) {
        show([], searchPhrase);
        return;
      }
      show([]);
      dispatch(showOverlayAction(failure, true));
    }
  };

export const clearSearchedProductsAction = (): AppThunk => (dispatch) => {
  lastSearch += 1;
  dispatch(searchProductsSuccess({ payload: [] }));
  dispatch(clearRecentSearchText());
};

export const fetchRecentSearchedTextAction =
  ({ recentSearchPhrase }: { recentSearchPhrase: string }): AppThunk =>
  (dispatch) => {
    dispatch(recentSearchProductsSuccess({ recentSearchText: recentSearchPhrase }));
  };

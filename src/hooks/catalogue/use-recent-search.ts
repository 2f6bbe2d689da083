import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useLanguage } from '#/hooks/language/use-language';
import { useServerSearch } from '#/hooks/ui/use-server-search';
import { afterInteractions } from '#/platform/interactions';
import { useAppStore } from '#/state/hooks';
import {
  clearSearchedProductsAction,
  fetchRecentSearchedTextAction,
  fetchSearchedProductsAction,
  fetchSearchedProductsBffAction,
  prepareProductSearchAction,
} from '#/state/search/products';

/** The product search: on the device at once, or on the server when the typing pauses. */
export function useRecentSearch() {
  const store = useAppStore();
  const { dispatch, dispatchApi } = useReduxApi();
  const { enabledElasticSearch } = useGBFeatureFlagHook();
  const { currentLanguageCode } = useLanguage();
  const server = useServerSearch((searchPhrase: string) =>
    dispatchApi(fetchSearchedProductsBffAction, { searchPhrase }),
  );
  const searchOnDevice = (searchPhrase: string, langCode: string) =>
    dispatch(fetchSearchedProductsAction({ searchPhrase, langCode }));

  return {
    getSearchedProductsList: (searchPhrase: string, langCode: string) => {
      server.cancel();
      if (!searchPhrase) dispatch(clearSearchedProductsAction());
      else if (enabledElasticSearch) server.searchSoon(searchPhrase);
      else searchOnDevice(searchPhrase, langCode);
    },
    /**
     * Repeats the last search in another catalogue. A text that the user is still typing is
     * searched later.
     */
    repeatSearch: () => {
      const { searchText } = store.getState().search;
      if (!searchText) return;
      if (enabledElasticSearch) void server.searchNow(searchText);
      else searchOnDevice(searchText, currentLanguageCode);
    },
    /** Clears the results of the last search. Call it each time the search opens. */
    setClearSearchedProductList: () => {
      server.cancel();
      dispatch(clearSearchedProductsAction());
      if (enabledElasticSearch) return;
      const langCode = currentLanguageCode;
      afterInteractions(() => dispatch(prepareProductSearchAction({ langCode })));
    },
    getRecentSearchedText: (recentSearchPhrase: string) =>
      dispatch(fetchRecentSearchedTextAction({ recentSearchPhrase })),
    isLoading: server.isSearching,
  };
}

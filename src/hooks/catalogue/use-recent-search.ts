import { useEffect, useRef, useState } from 'react';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useLanguage } from '#/hooks/language/use-language';
import { afterInteractions } from '#/platform/interactions';
import { useAppStore } from '#/state/hooks';
import {
  clearSearchedProductsAction,
  fetchRecentSearchedTextAction,
  fetchSearchedProductsAction,
  fetchSearchedProductsBffAction,
  prepareProductSearchAction,
} from '#/state/search/products';

const typingPause = 500;

/** The product search: on the device at once, or on the server when the typing pauses. */
export function useRecentSearch() {
  const store = useAppStore();
  const { dispatch, dispatchApi } = useReduxApi();
  const { enabledElasticSearch } = useGBFeatureFlagHook();
  const { currentLanguageCode } = useLanguage();
  const [runningSearches, setRunningSearches] = useState(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const searchOnServer = async (searchPhrase: string, langCode: string) => {
    setRunningSearches((count) => count + 1);
    await dispatchApi(fetchSearchedProductsBffAction, { searchPhrase, langCode });
    setRunningSearches((count) => count - 1);
  };
  const searchOnDevice = (searchPhrase: string, langCode: string) =>
    dispatch(fetchSearchedProductsAction({ searchPhrase, langCode }));

  return {
    getSearchedProductsList: (searchPhrase: string, langCode: string) => {
      clearTimeout(timer.current);
      if (enabledElasticSearch) {
        timer.current = setTimeout(() => void searchOnServer(searchPhrase, langCode), typingPause);
      } else {
        searchOnDevice(searchPhrase, langCode);
      }
    },
    /** Looks for the last phrase in another catalogue. A text that is still being typed comes later. */
    repeatSearch: () => {
      const { searchText } = store.getState().search;
      if (!searchText) return;
      if (enabledElasticSearch) void searchOnServer(searchText, currentLanguageCode);
      else searchOnDevice(searchText, currentLanguageCode);
    },
    /** Called on each way into the search. */
    setClearSearchedProductList: () => {
      clearTimeout(timer.current);
      dispatch(clearSearchedProductsAction());
      if (enabledElasticSearch) return;
      const langCode = currentLanguageCode;
      afterInteractions(() => dispatch(prepareProductSearchAction({ langCode })));
    },
    getRecentSearchedText: (recentSearchPhrase: string) =>
      dispatch(fetchRecentSearchedTextAction({ recentSearchPhrase })),
    isLoading: runningSearches > 0,
  };
}

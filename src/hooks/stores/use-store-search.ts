import { useState } from 'react';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useSessionApi } from '#/hooks/session/session-api';
import { useAppSelector } from '#/state/hooks';
import {
  clearSearchedStoresAction,
  fetchRecentSearchedStoreTextAction,
  fetchSearchedStoresAction,
} from '#/state/search/stores';
import { fetchSearchedStores } from '#/state/store/helpers';
import type { StoreRecord } from '#/types/stores';
import { updatedStoreList } from '#/utils/stores';

const search = (searchPhrase: string, stores: readonly StoreRecord[] = []) =>
  searchPhrase ? fetchSearchedStores({ searchPhrase, storesList: stores }) : [];

/** The search in a drawer of stores; by default the user's own ones. */
export function useSearchStore(others?: readonly StoreRecord[]) {
  const { allStores, currentStore } = useAppSelector((state) => state.store);
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const [searchInputVal, setSearchInputVal] = useState('');
  const [searchText, setSearchText] = useState('');
  const [searchBarClicked, setSearchBarClicked] = useState(false);
  const matches = search(searchText, others ?? allStores);

  return {
    searchInputVal,
    setSearchInputVal,
    searchText,
    getSearchedStoresList: setSearchText,
    searchedStores: isNewDesignEnabled ? updatedStoreList(matches, currentStore) : matches,
    searchBarClicked,
    setSearchBarClicked,
    clearSearch: () => {
      setSearchInputVal('');
      setSearchText('');
      setSearchBarClicked(false);
    },
  };
}

/** The store search with its own screen. */
export function useRecentSearchGlobal() {
  const { dispatch, getState } = useSessionApi();

  return {
    getSearchedList: (searchPhrase: string) => {
      const storesList = search(searchPhrase, getState().store.allStores);
      dispatch(fetchSearchedStoresAction({ searchPhrase, storesList }));
    },
    setClearSearchedList: () => dispatch(clearSearchedStoresAction()),
    getRecentSearchedText: (recentSearchPhrase: string) =>
      dispatch(fetchRecentSearchedStoreTextAction({ recentSearchPhrase })),
  };
}

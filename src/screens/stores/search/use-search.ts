import { useState } from 'react';
import { getLocalItem, removeLocalItem } from '#/api/storage';
import { useLanguage } from '#/hooks/language/use-language';
import { useRecentSearchGlobal } from '#/hooks/stores/use-store-search';
import { useAppSelector } from '#/state/hooks';

/** The product search keeps its phrases there, too. */
const storageKey = 'RecentSearch';

/** The store search: what was found, and what the user has searched for before. */
export function useSearch() {
  const { currentLanguageCode } = useLanguage();
  const { addToRecentSearches, ...search } = useRecentSearchGlobal();
  const { searchedList, searchText, recentSearchText } = useAppSelector((state) => state.search);
  const [recentSearchResult, setRecentSearchResult] = useState(
    () => getLocalItem<string[]>(storageKey) || [],
  );
  return {
    searchedData: searchedList ?? [],
    searchText,
    recentSearchText,
    recentSearchResult,
    currentLanguageCode,
    ...search,
    addToRecentSearches: (phrase: string) =>
      addToRecentSearches(phrase, storageKey, recentSearchResult),
    clearRecentSearchResult: () => {
      removeLocalItem(storageKey);
      setRecentSearchResult([]);
    },
  };
}

export type StoreSearch = ReturnType<typeof useSearch>;

import { useState } from 'react';
import { getLocalItem, removeLocalItem, setLocalItem } from '#/api/storage';

const longestList = 5;

/** Products and stores share the first list. */
type StorageKey = 'RecentSearch' | 'RecentNotificationSearch';

/** The phrase on top of the stored list. Nobody's list that is shown changes by it. */
export function addToRecentSearches(
  phrase: string | null | undefined,
  storageKey: StorageKey = 'RecentSearch',
  searches: readonly string[] | null = [],
): void {
  const added = phrase?.trim();
  if (!added) return;
  const others = (searches ?? []).filter((search) => search !== added);
  setLocalItem(storageKey, [added, ...others].slice(0, longestList));
}

/** What the user has searched for before, as it was when the search was opened. */
export function useRecentPhrases(storageKey: StorageKey = 'RecentSearch') {
  const [recentSearchResult, setRecentSearchResult] = useState(
    () => getLocalItem<string[]>(storageKey) || [],
  );
  return {
    recentSearchResult,
    addToRecentSearches: (phrase: string) =>
      addToRecentSearches(phrase, storageKey, recentSearchResult),
    clearRecentSearchResult: () => {
      removeLocalItem(storageKey);
      setRecentSearchResult([]);
    },
  };
}

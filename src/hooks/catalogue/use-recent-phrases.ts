import { useState } from 'react';
import { getLocalItem, removeLocalItem, setLocalItem } from '#/api/storage';

const maxPhrases = 5;

const readPhrases = (storageKey: StorageKey) => getLocalItem<string[]>(storageKey) || [];

/** Where recent searches are stored; products and stores share the first list. */
type StorageKey = 'RecentSearch' | 'RecentNotificationSearch';

/**
 * Puts a phrase on top of the stored list. A list that is shown somewhere doesn't change by that.
 */
export function addToRecentSearches(
  phrase: string | null | undefined,
  storageKey: StorageKey = 'RecentSearch',
  searches: readonly string[] | null = [],
): void {
  const added = phrase?.trim();
  if (!added) return;
  const others = (searches ?? []).filter((search) => search !== added);
  setLocalItem(storageKey, [added, ...others].slice(0, maxPhrases));
}

/** What the user has searched for before, as it was when the search was opened. */
export function useRecentPhrases(storageKey: StorageKey = 'RecentSearch') {
  const [recentSearchResult, setRecentSearchResult] = useState(() => readPhrases(storageKey));
  return {
    recentSearchResult,
    /**
     * Adds to the stored list, which may have grown since it was read; the list that is shown
     * stays.
     */
    addToRecentSearches: (phrase: string) =>
      addToRecentSearches(phrase, storageKey, readPhrases(storageKey)),
    clearRecentSearchResult: () => {
      removeLocalItem(storageKey);
      setRecentSearchResult([]);
    },
  };
}

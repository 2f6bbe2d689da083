import { useState } from 'react';
import { getLocalItem, removeLocalItem, setLocalItem } from '#/api/storage';

const maxPhrases = 5;

const readPhrases = (storageKey: StorageKey) => getLocalItem<string[]>(storageKey) || [];

/** Storage keys of recent searches; products and stores share the first one. */
type StorageKey = 'RecentSearch' | 'RecentNotificationSearch';

/** Stores `searches` with a phrase added at the top. Lists that are already shown don't change. */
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

/** Returns the user's recent searches, as they were when the search was opened. */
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

import { useState } from 'react';
import { getLocalItem, removeLocalItem, setLocalItem } from '#/api/storage';

const longestList = 5;

const readPhrases = (storageKey: StorageKey) => getLocalItem<string[]>(storageKey) || [];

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
  const [recentSearchResult, setRecentSearchResult] = useState(() => readPhrases(storageKey));
  return {
    recentSearchResult,
    /** The list that is shown stays, so the stored one may have grown since. */
    addToRecentSearches: (phrase: string) =>
      addToRecentSearches(phrase, storageKey, readPhrases(storageKey)),
    clearRecentSearchResult: () => {
      removeLocalItem(storageKey);
      setRecentSearchResult([]);
    },
  };
}

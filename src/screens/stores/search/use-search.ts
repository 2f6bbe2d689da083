import { useRecentPhrases } from '#/hooks/catalogue/use-recent-phrases';
import { useLanguage } from '#/hooks/language/use-language';
import { useRecentSearchGlobal } from '#/hooks/stores/use-store-search';
import { useAppSelector } from '#/state/hooks';

export function useSearch() {
  const { currentLanguageCode } = useLanguage();
  const { searchedList, searchText, recentSearchText } = useAppSelector((state) => state.search);
  return {
    searchedData: searchedList ?? [],
    searchText,
    recentSearchText,
    currentLanguageCode,
    ...useRecentSearchGlobal(),
    ...useRecentPhrases(),
  };
}

export type StoreSearch = ReturnType<typeof useSearch>;

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmptyResult } from '#/components/common/EmptyResult';
import { RecentSearch } from '#/components/filters/RecentSearch';
import { SearchNavigationBar } from '#/components/header/SearchNavigationBar';
import { color } from '#/components/kit/theme/colors';
import { AppImagesId } from '#/constants';
import { useAppImage } from '#/hooks/app/use-app-image';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/frame';
import { SearchStoreInfoCard } from './SearchStoreInfoCard';
import { type StoreSearch, useSearch } from './use-search';

/** Finds one of the user's stores by its name, number or address. */
export function SearchStoreView() {
  const search = useSearch();
  return (
    <View style={styles.screen}>
      <SearchBar {...search} />
      <SearchResult {...search} />
    </View>
  );
}

function SearchBar(search: StoreSearch) {
  const { Translate } = useTranslate();
  const [inputVal, setInputVal] = useState('');
  return (
    <SearchNavigationBar
      isLeftContainer
      inputVal={inputVal}
      setInputVal={setInputVal}
      currentLanguageCode={search.currentLanguageCode}
      searchText={search.searchText}
      recentSearchText={search.recentSearchText}
      getSearchedProductsList={search.getSearchedList}
      addToRecentSearches={search.addToRecentSearches}
      clearSearchedListAndRecentSearchInputText={search.setClearSearchedList}
      searchBarPlaceHolder={Translate.MyStoreView_store_search_searchBar_placeholder}
    />
  );
}

function SearchResult({ searchedData, searchText, recentSearchResult, ...search }: StoreSearch) {
  const { Translate } = useTranslate();
  const { getAppImagesById } = useAppImage();
  if (searchedData.length > 0) {
    return <SearchStoreInfoCard searchedStore={searchedData} searchStore />;
  }
  if (!searchText && recentSearchResult.length > 0) {
    return (
      <RecentSearch
        searchTitle={Translate.SearchProduct_recent_searches}
        clearButtonTitle={Translate.SearchProduct_clear_search}
        recentSearchResult={recentSearchResult}
        getRecentSearchedText={search.getRecentSearchedText}
        getSearchedProductsList={search.getSearchedList}
        currentLanguageCode={search.currentLanguageCode}
        clearRecentSearchResult={search.clearRecentSearchResult}
      />
    );
  }
  const { SearchProduct_noResult_text, SearchProduct_noResult_subText } = Translate;
  const { MyStoreView_Store_Search_StartSearch_Message } = Translate;
  return (
    <EmptyResult
      imageSource={getAppImagesById(AppImagesId.EmptySearchImage)}
      noResultTitle={
        searchText ? SearchProduct_noResult_text : MyStoreView_Store_Search_StartSearch_Message
      }
      noResultSubTitle={searchText ? SearchProduct_noResult_subText : undefined}
      imageContainerStyle={styles.picture}
    />
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color._Dull_Grey },
  picture: {
    width: widthPercent(46),
    height: widthPercent(46),
    marginVertical: widthPercent(8),
  },
});

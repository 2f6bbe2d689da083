import { StyleSheet } from 'react-native';
import { EmptyResult, type EmptyResultProps } from '#/components/feedback/EmptyResult';
import { AppImagesId } from '#/constants';
import { useTranslate } from '#/i18n/use-translate';
import { square, widthPercent } from '#/utils/viewport';
import { RecentSearch, type RecentSearchProps } from './RecentSearch';

type Invitation = Pick<
  EmptyResultProps,
  'noResultTitle' | 'noResultSubTitle' | 'imageContainerStyle'
>;

interface SearchHintsProps
  extends Omit<RecentSearchProps, 'recentSearchResult' | 'searchTitle' | 'clearButtonTitle'> {
  searchText?: string;
  /** True while the answer to a newer text is on its way. */
  isLoading?: boolean;
  recentSearchResult: readonly string[];
  /** Shown before the first search. */
  invitation: Invitation;
}

/** Shown while a search has no results: nothing was found, or nothing has been searched yet. */
export function SearchHints({ searchText, isLoading, invitation, ...recent }: SearchHintsProps) {
  const { Translate } = useTranslate();
  if (searchText && isLoading) return null;
  if (!searchText && recent.recentSearchResult.length > 0) {
    return (
      <RecentSearch
        {...recent}
        searchTitle={Translate.SearchProduct_recent_searches}
        clearButtonTitle={Translate.SearchProduct_clear_search}
      />
    );
  }
  const shown: Invitation = searchText
    ? {
        noResultTitle: Translate.SearchProduct_noResult_text,
        noResultSubTitle: Translate.SearchProduct_noResult_subText,
      }
    : invitation;
  return (
    <EmptyResult
      imageSource={AppImagesId.EmptySearchImage}
      {...shown}
      imageContainerStyle={[styles.picture, shown.imageContainerStyle]}
    />
  );
}

const styles = StyleSheet.create({
  picture: {
    ...square(widthPercent(46)),
    marginTop: widthPercent(8),
    marginBottom: widthPercent(8),
  },
});

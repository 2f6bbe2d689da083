import type { StoreRecord } from '#/types/stores';
import type { AppThunk } from '../thunk';
import { clearRecentSearchStoresText, recentStoresSuccess, searchStoresSuccess } from './actions';

/** Stores the result of a search that the caller has done. */
export const fetchSearchedStoresAction =
  ({ searchPhrase, storesList }: { searchPhrase: string; storesList?: StoreRecord[] }): AppThunk =>
  (dispatch) => {
    dispatch(searchStoresSuccess({ payload: storesList, searchText: searchPhrase }));
  };

export const clearSearchedStoresAction = (): AppThunk => (dispatch) => {
  dispatch(searchStoresSuccess({ payload: [] }));
  dispatch(clearRecentSearchStoresText());
};

export const fetchRecentSearchedStoreTextAction =
  ({ recentSearchPhrase }: { recentSearchPhrase: string }): AppThunk =>
  (dispatch) => {
    dispatch(recentStoresSuccess({ recentSearchText: recentSearchPhrase }));
  };

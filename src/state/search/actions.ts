import { createAction } from '@reduxjs/toolkit';
import type { SearchState } from './types';

// Handled by several slices; this file imports no reducer.

interface Result<List> {
  payload?: List;
  searchText?: string;
}

interface PickedPhrase {
  recentSearchText: string;
}

export const searchProductsSuccess = createAction<Result<SearchState['searchedProductList']>>(
  'search/searchProductsSuccess',
);
export const recentSearchProductsSuccess = createAction<PickedPhrase>(
  'search/recentSearchProductsSuccess',
);
export const clearRecentSearchText = createAction('search/clearRecentSearchText');

export const searchNotificationsSuccess = createAction<
  Result<SearchState['searchedNotificationList']>
>('search/searchNotificationsSuccess');
export const recentSearchNotificationsSuccess = createAction<PickedPhrase>(
  'search/recentSearchNotificationsSuccess',
);
export const clearRecentSearchNotificationsText = createAction(
  'search/clearRecentSearchNotificationsText',
);

export const searchStoresSuccess = createAction<Result<SearchState['searchedList']>>(
  'search/searchStoresSuccess',
);
export const recentStoresSuccess = createAction<PickedPhrase>('search/recentStoresSuccess');
export const clearRecentSearchStoresText = createAction('search/clearRecentSearchStoresText');

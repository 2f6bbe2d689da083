import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import { isStoreChoice, resetOnStoreChange } from '../store-change';
import * as actions from './actions';
import type { SearchState } from './types';

const initialState: SearchState = {
  searchedProductList: [],
  searchedNotificationList: [],
  searchedList: [],
  searchText: '',
  recentSearchText: '',
};

export const searchReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.searchProductsSuccess, (state, { payload }) => {
      state.searchedProductList = payload.payload;
    })
    .addCase(actions.searchNotificationsSuccess, (state, { payload }) => {
      state.searchedNotificationList = payload.payload;
    })
    .addCase(actions.searchStoresSuccess, (state, { payload }) => {
      state.searchedList = payload.payload;
    })
    .addMatcher(
      isAnyOf(
        actions.searchProductsSuccess,
        actions.searchNotificationsSuccess,
        actions.searchStoresSuccess,
      ),
      (state, { payload: { searchText } }) => {
        state.searchText = searchText;
        // After the field was emptied, the same recent phrase can be picked again.
        if (!searchText) state.recentSearchText = '';
      },
    )
    .addMatcher(
      isAnyOf(
        actions.recentSearchProductsSuccess,
        actions.recentSearchNotificationsSuccess,
        actions.recentStoresSuccess,
      ),
      (state, { payload }) => {
        state.recentSearchText = payload.recentSearchText;
      },
    )
    .addMatcher(
      isAnyOf(
        actions.clearRecentSearchText,
        actions.clearRecentSearchNotificationsText,
        actions.clearRecentSearchStoresText,
      ),
      (state) => {
        state.recentSearchText = '';
      },
    )
    .addMatcher(isStoreChoice, (state, action) => resetOnStoreChange(state, action, initialState));
});

import { createReducer, current } from '@reduxjs/toolkit';
import { API_VERSION } from '#/constants';
import { isDeepEqual } from '#/utils/deep-equal';
import { rehydrated } from '../rehydrated';
import { setIfChanged } from '../set-if-changed';
import { isStoreChoice, resetOnStoreChange } from '../store-change';
import {
  logoutUserSuccess,
  updateTermsAndConditionError,
  updateTermsAndConditionSuccess,
} from '../user/actions';
import * as actions from './actions';
import { completeItems, createHtmlContentData, type LoadRequest, mergeFetched } from './merge';
import { getUnreadNotificationsCount } from './notification-groups';
import type { GlobalState, LoadedLocales, NotificationResponse } from './types';

/** Marks of the running start and of running work. Saved with the rest, but of no use to the next start. */
const passing = {
  loading: false,
  isTranslationTimedOut: false,
  isContentTimedOut: false,
  isFeatureFlagsTimedOut: false,
  isFeatureFlagApiDown: false,
  isGrowthBookFeatureFlagsTimedOut: false,
};

/** What belongs to the current store. */
const storeData = {
  contentDataWithToken: [],
  metaDataContent: {},
  notificationData: [],
  unreadNotificationCount: 0,
  bellNotificationCount: 0,
  metadataNotification: {},
  multiStoresNotificationData: {},
  notificationFilteredData: [],
  isNotificationFilterApplied: false,
  promotionsContent: {},
  promotionsContentDataLoaded: false,
} satisfies Partial<GlobalState>;

function withoutStore(state: GlobalState): GlobalState {
  const locales = { ...state.locales, contentDataWithToken: [] };
  return { ...state, ...storeData, locales };
}

const initialState: GlobalState = {
  ...passing,
  ...storeData,
  translation: {},
  locales: { translation: [], contentData: [], contentDataWithToken: [] },
  contentData: [],
  htmlContentData: [],
  featureFlags: [],
  growthBookFeatureFlags: {},
};

function storeFetched<Field extends keyof LoadedLocales>(
  state: GlobalState,
  field: Field,
  fetched: GlobalState[Field],
  request: LoadRequest,
): GlobalState[Field] {
  const held = current(state);
  const { data, locales } = mergeFetched(held, field, fetched, request);
  // Frozen, or each of its thousands of records would be searched for changes that are still open.
  Object.freeze(data);
  if (!isDeepEqual(held[field], data)) state[field] = data;
  if (!isDeepEqual(held.locales[field], locales)) state.locales[field] = locales;
  return data;
}

function storeNotificationCounts(state: GlobalState, answer: NotificationResponse) {
  state.metadataNotification = { ...state.metadataNotification, ...answer.metadata };
  state.multiStoresNotificationData = answer.multiStores ?? {};
  state.unreadNotificationCount = getUnreadNotificationsCount(answer.notificationListArr);
}

export const globalReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.apiLoadingStart, (state) => {
      state.loading = true;
    })
    .addCase(actions.apiLoadingStop, (state) => {
      state.loading = false;
    })
    .addCase(actions.setCurrentLanguageAction, (state, { payload }) => {
      state.currentLanguage = payload.languageCode;
    })

    .addCase(actions.translationSuccess, (state, { payload: { payload, request } }) => {
      storeFetched(state, 'translation', payload, request);
      state.translationVersion = request.versionToStale;
      state.isTranslationTimedOut = false;
      state.loading = false;
    })
    // A failed load stops the start only where nothing is held that could be shown instead.
    .addCase(actions.translationFailure, (state) => {
      state.isTranslationTimedOut ||= Object.keys(state.translation).length === 0;
      state.loading = false;
    })

    .addCase(actions.contentSuccess, (state, { payload: { payload, request } }) => {
      storeFetched(state, 'contentData', completeItems(payload), request);
      state.contentDataVersion = request.versionToStale;
      state.isContentTimedOut = false;
      if (state.htmlContentData.length > 0) state.htmlContentData = [];
    })
    .addCase(actions.contentFailure, (state) => {
      state.isContentTimedOut ||= state.contentData.length === 0;
    })
    .addCase(actions.contentTimeoutFailure, (state, { payload }) => {
      state.isContentTimedOut = payload;
    })

    .addCase(actions.contentSuccessWithToken, (state, { payload }) => {
      const { request, metadata } = payload;
      setIfChanged(state, 'metaDataContent', metadata);
      const fetched = completeItems(payload.payload);
      const items = storeFetched(state, 'contentDataWithToken', fetched, request);
      if (request.flags?.storeHtmlContentData && request.version === API_VERSION.V1) {
        setIfChanged(state, 'htmlContentData', createHtmlContentData(items));
      }
    })

    .addCase(actions.featureFlagLoadingSuccess, (state, { payload }) => {
      if (!isDeepEqual(current(state).featureFlags, payload.featureFlags)) {
        state.featureFlags = payload.featureFlags;
        return;
      }
      state.isFeatureFlagsTimedOut = false;
      state.isFeatureFlagApiDown = false;
    })
    .addCase(actions.featureFlagLoadingFailed, (state) => {
      state.isFeatureFlagsTimedOut ||= state.featureFlags.length === 0;
    })
    .addCase(actions.featureFlagApiDown, (state, { payload }) => {
      state.isFeatureFlagApiDown = payload;
      state.isFeatureFlagsTimedOut ||= state.featureFlags.length === 0;
    })

    .addCase(actions.growthBookApiSuccess, (state, { payload: { data, versionToStale } }) => {
      const features = data.features ?? {};
      if (!isDeepEqual(current(state).growthBookFeatureFlags, features)) {
        state.growthBookFeatureFlags = features;
        state.isGrowthBookFeatureFlagsTimedOut = false;
      }
      state.growthBookVersion = versionToStale;
    })
    .addCase(actions.growthBookApiError, (state) => {
      state.isGrowthBookFeatureFlagsTimedOut ||=
        Object.keys(state.growthBookFeatureFlags).length === 0;
    })

    .addCase(actions.resetTranslationAndContentTimeoutAction, (state) => {
      Object.assign(state, passing, { loading: state.loading });
    })

    .addCase(actions.notificationSuccess, (state, { payload }) => {
      storeNotificationCounts(state, payload);
      state.bellNotificationCount = state.metadataNotification.unreadCount ?? 0;
      const { isNewDesignEnabled, isLoadMore, notificationListArr } = payload;
      if (isNewDesignEnabled && isLoadMore) {
        state.notificationData.push(...notificationListArr);
        return;
      }
      state.notificationData = notificationListArr;
      if (!isNewDesignEnabled) state.notificationFilteredData = payload;
    })
    .addCase(actions.notificationFilterApiSuccess, (state, { payload }) => {
      storeNotificationCounts(state, payload);
      const held = state.notificationFilteredData;
      state.notificationFilteredData = [
        ...(payload.isLoadMore && Array.isArray(held) ? held : []),
        ...payload.notificationListArr,
      ];
      state.isNotificationFilterApplied = true;
    })
    .addCase(actions.notificationFilterFailure, (state, { payload }) => {
      if (payload) state.notificationFilteredData = payload.notificationListArr;
    })
    // What a filter has found stays on the screen, and is not asked for again.
    .addCase(actions.notificationRead, (state, { payload: id }) => {
      const found = state.notificationFilteredData;
      if (!Array.isArray(found)) return;
      for (const notification of found.flatMap(({ data }) => data)) {
        if (notification.id === id) notification.isUnread = false;
      }
    })

    .addCase(actions.setAllPromotionsAction, (state, { payload }) => {
      setIfChanged(state, 'promotionsContent', { data: payload.data });
      state.promotionsContentDataLoaded = true;
    })
    .addCase(actions.promotionsFilteredSuccess, (state) => {
      state.promotionsContent = { data: [] };
      state.promotionsContentDataLoaded = true;
    })

    .addCase(actions.handleIsStoreChangedAction, (state) => withoutStore(current(state)))
    .addCase(logoutUserSuccess, (state) => {
      Object.assign(state, storeData);
    })
    .addCase(updateTermsAndConditionSuccess, (state) => {
      state.loading = false;
    })
    .addCase(updateTermsAndConditionError, (state) => {
      state.loading = false;
    })

    // The store's own merging leaves a slice alone that has answered this action itself.
    .addCase(rehydrated, (state, { payload }) =>
      payload?.global ? { ...initialState, ...payload.global, ...passing } : state,
    )
    .addMatcher(isStoreChoice, (state, action) =>
      resetOnStoreChange(current(state), action, withoutStore(current(state))),
    );
});

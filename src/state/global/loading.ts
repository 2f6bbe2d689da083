import type { ApiConfig } from '#/api/api-config';
import { CacheService, CONSTANTS } from '#/api/cache-service';
import { AccountAPI } from '#/api/endpoints/account';
import { ContentAPI, FeatureFlagAPI, TranslationAPI } from '#/api/endpoints/content';
import { GrowthBookFeaturesAPI } from '#/api/endpoints/growth-book';
import { AppLaunchAPITimeoutTime, responseStatus } from '#/constants';
import { getCountryIdentifier } from '#/utils/sites';
import { hasDataStale } from '#/utils/versions';
import { forgetLoadedStore, isCurrentStore } from '../current-store';
import type { RootState } from '../root-state';
import type { AppThunk } from '../thunk';
import {
  apiLoadingStart,
  apiLoadingStop,
  contentFailure,
  contentFailureWithToken,
  contentSuccess,
  contentSuccessWithToken,
  contentTimeoutFailure,
  featureFlagApiDown,
  featureFlagLoadingFailed,
  featureFlagLoadingSuccess,
  growthBookApiError,
  growthBookApiSuccess,
  type StoreContentRequest,
  translationFailure,
  translationSuccess,
  transTimeoutFailure,
} from './actions';
import type { LoadRequest } from './merge';
import type { ContentItem, LoadedLocales, RemoteConfigEntry, Version } from './types';

interface SharedRequest extends LoadRequest {
  /** Load whatever is held. */
  forceChange?: boolean;
  /** The app runs already: a load without an answer is no reason to end it. */
  isLanguageChange?: boolean;
}

interface StoreRequest extends StoreContentRequest {
  storeId: string;
  tags?: string[];
  /** Ask the backend-for-frontend. */
  enableBff?: boolean;
}

/** Whether data has to be loaded for this request, or what is held will do. */
function shouldFetchTranslation(
  getState: () => RootState,
  field: keyof LoadedLocales,
  request: SharedRequest & Partial<StoreRequest>,
): boolean {
  const { [field]: held, locales } = getState().global;
  return (
    request.forceChange === true ||
    request.refresh === true ||
    Object.keys(held).length === 0 ||
    (request.locale !== undefined && !locales[field].includes(request.locale)) ||
    (field === 'contentDataWithToken' &&
      CacheService.getCache(CONSTANTS.contentActiveStoreId) !== request.storeId)
  );
}

/** The texts of the app. The service answers with all languages at once. */
export const getTranslationAction =
  (request: SharedRequest, config: ApiConfig): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isStale = hasDataStale(request, getState().global.translationVersion);
    if (!isStale || !shouldFetchTranslation(getState, 'translation', request)) return;
    const launchConfig = { ...config, timeout: AppLaunchAPITimeoutTime };
    const response = await TranslationAPI.getTranslations(launchConfig).catch(() => null);
    if (response?.status === responseStatus.OK) {
      dispatch(translationSuccess({ payload: response.data, request }));
    } else if (response || request.isLanguageChange) {
      dispatch(translationFailure(response?.data?.msg));
    } else {
      dispatch(transTimeoutFailure(true));
    }
  };

/** Content that needs no store and no user. */
export const getAllContentAction =
  (request: SharedRequest, config: ApiConfig): AppThunk<Promise<ContentItem[] | undefined>> =>
  async (dispatch, getState) => {
    const { contentData, contentDataVersion } = getState().global;
    const isDue =
      shouldFetchTranslation(getState, 'contentData', request) ||
      hasDataStale(request, contentDataVersion);
    if (!isDue) return contentData;
    const launchConfig = { ...config, TOKEN: null, timeout: AppLaunchAPITimeoutTime };
    const response = await ContentAPI.getAllContent(launchConfig).catch(() => null);
    if (response?.status === responseStatus.OK) {
      dispatch(contentSuccess({ payload: response.data.data, request }));
      return response.data.data;
    }
    const isRefused = response || request.isLanguageChange;
    dispatch(isRefused ? contentFailure() : contentTimeoutFailure(true));
  };

/** Content of the current store. An answer that comes too late is given back, but not shown. */
export const getAllContentActionWithToken =
  (request: StoreRequest, config: ApiConfig): AppThunk<Promise<ContentItem[] | undefined>> =>
  async (dispatch, getState) => {
    if (!shouldFetchTranslation(getState, 'contentDataWithToken', request)) {
      return getState().global.contentDataWithToken;
    }
    const guard = CONSTANTS.contentActiveStoreId;
    // Of the store that the request was made for, also when another one has become current since.
    const { storeId } = request;
    const storeConfig = { ...config, STOREID: storeId };
    if (isCurrentStore(getState(), storeId)) CacheService.setCache(guard, storeId);
    const response = await ContentAPI.getAllContentWithStorID(storeConfig, request).catch(
      () => null,
    );
    const isSuccess = response?.status === responseStatus.OK;
    const isCurrent = isCurrentStore(getState(), storeId);
    if (!isSuccess || !isCurrent) forgetLoadedStore(guard, storeId);
    if (!isSuccess) {
      if (response && isCurrent) dispatch(contentFailureWithToken(response.data?.msg));
      return;
    }
    const { data, metadata } = response.data;
    if (isCurrent) {
      // Another store may have been current, and left its mark, while this answer was on its way.
      CacheService.setCache(guard, storeId);
      dispatch(
        contentSuccessWithToken({
          payload: data,
          request,
          metadata: { activities: metadata?.activities ?? true },
        }),
      );
    }
    return data;
  };

/** The questions and answers of the help screens; null when refused, false without an answer. */
export const getContentFaq =
  (request: { skipToken?: boolean; tags: string }, config: ApiConfig): AppThunk<Promise<unknown>> =>
  async (dispatch) => {
    dispatch(apiLoadingStart());
    try {
      const faqConfig = request.skipToken ? { ...config, TOKEN: null } : config;
      const response = await ContentAPI.getContentFaqDetail(faqConfig, request.tags);
      return response.status === responseStatus.OK ? response.data : null;
    } catch {
      return false;
    } finally {
      dispatch(apiLoadingStop());
    }
  };

/** The remote configuration list. */
export const getFeatureFlagAction =
  (_request: object, config: ApiConfig): AppThunk<Promise<RemoteConfigEntry[] | null>> =>
  async (dispatch) => {
    const response = await FeatureFlagAPI.getFeatureFlag(config).catch(() => null);
    if (!response) {
      dispatch(featureFlagApiDown(true));
      return null;
    }
    const featureFlags = response.status === responseStatus.OK && response.data.featureFlags;
    // An answer without a list must not take away the one that the app runs with.
    if (!featureFlags) {
      dispatch(featureFlagLoadingFailed());
      return null;
    }
    const countryIdentifer = getCountryIdentifier(config.API_SITE_ID);
    dispatch(featureFlagLoadingSuccess({ featureFlags, countryIdentifer }));
    return featureFlags;
  };

/** The set of remote feature flags, as far as its version is not held yet. */
export const getGrowthBookFeatureFlags =
  (request: { versionToStale?: Version }, config: ApiConfig): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    const { growthBookVersion, growthBookFeatureFlags } = getState().global;
    if (!hasDataStale(request, growthBookVersion)) return growthBookFeatureFlags;
    try {
      const response = await GrowthBookFeaturesAPI.getFeatureFlags(config);
      if (response.status !== responseStatus.OK) {
        dispatch(growthBookApiError(response.data?.msg));
        return;
      }
      const { versionToStale } = request;
      dispatch(growthBookApiSuccess({ data: response.data, versionToStale }));
      return response.data;
    } catch (error) {
      dispatch(growthBookApiError(error instanceof Error ? error.message : undefined));
    }
  };

interface LanguageChange {
  siteId: string;
  /** Without the country: "ar". */
  language: string;
  forceRTL: (language: string) => void;
}

/** Tells the account service the user's language; the layout follows once the service has it. */
export const changeLanguageAction =
  ({ forceRTL, ...change }: LanguageChange, config: ApiConfig): AppThunk<Promise<boolean>> =>
  async () => {
    const response = await AccountAPI.changeLanguage(change, config).catch(() => null);
    if (response?.status !== responseStatus.OK) return false;
    forceRTL(change.language);
    return true;
  };

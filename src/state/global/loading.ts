import type { ApiConfig } from '#/api/api-config';
import { AccountAPI } from '#/api/endpoints/account';
import { ContentAPI, FeatureFlagAPI, TranslationAPI } from '#/api/endpoints/content';
import { GrowthBookFeaturesAPI } from '#/api/endpoints/growth-book';
import { asFilled, asList, requestSafely, trySend } from '#/api/request-safely';
import { getLocalItem } from '#/api/storage';
import { AppLaunchAPITimeoutTime } from '#/constants';
import { hasDataStale } from '#/utils/versions';
import { loadForStore } from '../load-for-store';
import { isLoadedOrLoading } from '../loads/reducer';
import type { RootState } from '../root-state';
import type { AppThunk } from '../thunk';
import {
  contentFailure,
  contentFailureWithToken,
  contentSuccess,
  contentSuccessWithToken,
  featureFlagApiDown,
  featureFlagLoadingFailed,
  featureFlagLoadingSuccess,
  growthBookApiError,
  growthBookApiSuccess,
  type StoreContentRequest,
  translationFailure,
  translationSuccess,
} from './actions';
import type { LoadRequest } from './merge';
import type { ContentItem, LoadedLocales, RemoteConfigEntry, Version } from './types';

interface SharedRequest extends LoadRequest {
  /** Whether to load in any case, whatever is held. */
  forceChange?: boolean;
}

interface StoreRequest extends StoreContentRequest {
  storeId: string;
  tags?: string[];
  /** Whether to ask the backend-for-frontend. */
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
    (field === 'contentDataWithToken' && !isLoadedOrLoading(getState(), 'content'))
  );
}

/** The texts of the app. The service answers with all languages at once. */
export const getTranslationAction =
  (request: SharedRequest, config: ApiConfig): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isStale = hasDataStale(request, getState().global.translationVersion);
    if (!isStale || !shouldFetchTranslation(getState, 'translation', request)) return;
    const launchConfig = { ...config, timeout: AppLaunchAPITimeoutTime };
    const outcome = await requestSafely(
      () => TranslationAPI.getTranslations(launchConfig),
      asFilled,
    );
    if ('value' in outcome) {
      dispatch(translationSuccess({ payload: outcome.value, request }));
    } else {
      dispatch(translationFailure(outcome.failure.message));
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
    const outcome = await requestSafely(
      () => ContentAPI.getAllContent(launchConfig),
      ({ data }) => asList(data),
    );
    if ('value' in outcome) {
      dispatch(contentSuccess({ payload: outcome.value, request }));
      return outcome.value;
    }
    dispatch(contentFailure());
  };

/** Content of the current store. */
export const getAllContentActionWithToken =
  (request: StoreRequest, config: ApiConfig): AppThunk<Promise<ContentItem[] | undefined>> =>
  async (dispatch, getState) => {
    if (!shouldFetchTranslation(getState, 'contentDataWithToken', request)) {
      return getState().global.contentDataWithToken;
    }
    const storeConfig = { ...config, STOREID: request.storeId };
    const content = await dispatch(
      loadForStore({
        name: 'content',
        config: storeConfig,
        request: () => ContentAPI.getAllContentWithStorID(storeConfig, request),
        select: ({ data, metadata }) => asList(data) && { data, metadata },
        onSuccess: ({ data, metadata }) =>
          contentSuccessWithToken({
            payload: data,
            request,
            metadata: { activities: metadata?.activities ?? true },
          }),
        onError: ({ message }) => contentFailureWithToken(message),
      }),
    );
    return content?.data;
  };

/** The questions and answers of the help screens; null when refused, false without a response. */
export const getContentFaq =
  (request: { skipToken?: boolean; tags: string }, config: ApiConfig): AppThunk<Promise<unknown>> =>
  async () => {
    const faqConfig = request.skipToken ? { ...config, TOKEN: null } : config;
    const outcome = await requestSafely(
      () => ContentAPI.getContentFaqDetail(faqConfig, request.tags),
      (answer) => asList(answer.data) && answer,
    );
    if ('value' in outcome) return outcome.value;
    return outcome.failure.isExpected ? null : false;
  };

const isEntry = (entry: RemoteConfigEntry | null) => typeof entry?.uid === 'string';

/** The remote configuration list. A failed load takes nothing away from the one that the app runs with. */
export const getFeatureFlagAction =
  (_request: object, config: ApiConfig): AppThunk<Promise<RemoteConfigEntry[] | null>> =>
  async (dispatch) => {
    // The file and the main API are asked one after the other, and a first start waits for both.
    const launchConfig = { ...config, timeout: AppLaunchAPITimeoutTime / 2 };
    const outcome = await requestSafely(
      () => FeatureFlagAPI.getFeatureFlag(launchConfig),
      (answer) => asList(answer.featureFlags)?.filter(isEntry),
    );
    if ('failure' in outcome) {
      dispatch(outcome.failure.isExpected ? featureFlagLoadingFailed() : featureFlagApiDown(true));
      return null;
    }
    const featureFlags = outcome.value;
    const syncedProductVersion = getLocalItem<Version>('product_api_version');
    dispatch(featureFlagLoadingSuccess({ featureFlags, syncedProductVersion }));
    return featureFlags;
  };

/** The set of remote feature flags, as far as its version is not held yet. */
export const getGrowthBookFeatureFlags =
  (request: { versionToStale?: Version }, config: ApiConfig): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    const { growthBookVersion, growthBookFeatureFlags } = getState().global;
    if (!hasDataStale(request, growthBookVersion)) return growthBookFeatureFlags;
    const outcome = await requestSafely(
      () => GrowthBookFeaturesAPI.getFeatureFlags({ ...config, timeout: AppLaunchAPITimeoutTime }),
      (answer) => answer.features && answer,
    );
    if ('failure' in outcome) {
      dispatch(growthBookApiError(outcome.failure.message));
      return;
    }
    const { versionToStale } = request;
    dispatch(growthBookApiSuccess({ data: outcome.value, versionToStale }));
    return outcome.value;
  };

interface LanguageChange {
  siteId: string;
  /** Code of the language without the country: "ar". */
  language: string;
  forceRTL: (language: string) => void;
}

/** Tells the account service the user's language; the layout follows once the service has it. */
export const changeLanguageAction =
  ({ forceRTL, ...change }: LanguageChange, config: ApiConfig): AppThunk<Promise<boolean>> =>
  async () => {
    const isChanged = await trySend(() => AccountAPI.changeLanguage(change, config));
    if (isChanged) forceRTL(change.language);
    return isChanged;
  };

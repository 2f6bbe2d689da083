import { useState } from 'react';
import { API_VERSION, constants } from '#/constants';
import {
  useFeatureFlagHook,
  useGBFeatureFlagHook,
  useLocalFeatureFlag,
} from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useLanguage } from '#/hooks/language/use-language';
import { isCurrentStore } from '#/state/current-store';
import { contentSuccessWithToken } from '#/state/global/actions';
import {
  getAllContentAction,
  getAllContentActionWithToken,
  getContentFaq,
  type SharedRequest,
} from '#/state/global/loading';
import { useAppSelector, useAppStore } from '#/state/hooks';
import { loadFulfilled } from '#/state/loads/reducer';
import { selectStoreContent, selectStoreId, selectStoreType } from '#/state/selectors';
import type { ContentItem } from '#/types/content';
import { loadStoreContent, saveStoreConfig } from './load-store-content';
import { pickContent } from './pick-content';

type ContentList = ContentItem[] | undefined;

type ContentLoad = Pick<SharedRequest, 'forceChange' | 'locale' | 'refresh'>;

interface StoreContentLoad extends Pick<SharedRequest, 'locale' | 'refresh'> {
  tags?: string[];
  /** Requests the content from the server even if the device's cache is fresh. */
  forceUpdate?: boolean;
}

/** Starts a load. If the same one is already running, returns its result instead. */
function share(
  running: Map<string, Promise<ContentList>>,
  key: string,
  load: () => Promise<ContentList>,
): Promise<ContentList> {
  const known = running.get(key);
  if (known) return known;
  const operation = load().finally(() => running.delete(key));
  running.set(key, operation);
  return operation;
}

/** The content of the content service: loads it, and picks the items of one tag. */
export function useContent() {
  const store = useAppStore();
  const { dispatchApi } = useReduxApi();
  const { currentLanguageCode } = useLanguage();
  const { Config_ContentApiVersion, Config_Content_Version } = useFeatureFlagHook();
  const { enableContentBff, isNewDesignEnabled } = useGBFeatureFlagHook();
  const { privacyPolicyShowHtml, storeHtmlContentData } = useLocalFeatureFlag();
  const contentData = useAppSelector((state) => state.global.contentData);
  const contentDataWithToken = useAppSelector(selectStoreContent);
  const isSignedIn = useAppSelector((state) => state.user.loginstatus);
  const storeId = useAppSelector(selectStoreId) ?? '';
  const storeType = useAppSelector(selectStoreType);
  const [running] = useState(() => new Map<string, Promise<ContentList>>());
  const header = { storeId, storeType };

  const handleAllContent = ({
    locale = currentLanguageCode,
    refresh = true,
    forceChange = false,
  }: ContentLoad = {}) =>
    share(running, `content_${locale}_${refresh}_${forceChange}`, () => {
      saveStoreConfig(header);
      return dispatchApi(getAllContentAction, {
        skipToken: true,
        locale,
        refresh,
        forceChange,
        version: Config_ContentApiVersion,
        versionToStale: Config_Content_Version,
      });
    });

  const handleAllContentWithToken = ({
    locale = currentLanguageCode,
    refresh = true,
    tags = [],
    forceUpdate = false,
  }: StoreContentLoad = {}) => {
    const request = {
      storeId,
      tags,
      locale,
      refresh,
      version: Config_ContentApiVersion,
      enableBff: enableContentBff,
      flags: { storeHtmlContentData },
    };
    saveStoreConfig(header);
    return loadStoreContent({
      header,
      forceUpdate,
      fetchFromServer: () => dispatchApi(getAllContentActionWithToken, request),
      show(items) {
        if (!isCurrentStore(store.getState(), storeId)) return;
        store.dispatch(loadFulfilled('content'));
        store.dispatch(contentSuccessWithToken({ payload: items, request }));
      },
    });
  };

  // Users who have just signed in see pages before the store's content is loaded.
  const isStoreContentHtml =
    isSignedIn && Config_ContentApiVersion === API_VERSION.V1 && contentDataWithToken.length > 0;
  const lists = {
    contentData,
    contentDataWithToken,
    pages: isStoreContentHtml ? contentDataWithToken : contentData,
    privacyPolicyShowHtml,
  };

  return {
    contentData,
    handleAllContent,
    handleAllContentWithToken,
    getContentData: () =>
      dispatchApi(getContentFaq, { skipToken: !isNewDesignEnabled, tags: constants.Mobile }),
    handleContentData: (tag: string, data?: ContentItem[] | null) => pickContent(tag, lists, data),
  };
}

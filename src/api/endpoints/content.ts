import { responseStatus } from '#/constants';
import type { LocalisedText, TranslationTable } from '#/types/common';
import type { ContentItem, RemoteConfigEntry } from '#/types/content';
import { isValidUrlRegx } from '#/utils/urls';
import type { CallConfig } from '../api-config';
import { client, updateHeadersWithBFFConfig } from '../client';
import { path } from './path';

interface ContentList {
  data: ContentItem[];
}

interface StoreContent extends ContentList {
  metadata?: { activities?: boolean };
}

export interface ServerFaqCategory {
  tags?: string[];
  displayOrder?: number;
  title?: LocalisedText;
  image?: string;
  section?: {
    title?: LocalisedText;
    faqs?: { question: LocalisedText; answer: LocalisedText }[];
  }[];
}

interface StoreContentRequest {
  enableBff?: boolean;
  /** Any tag restricts the response to promotions: the server knows no other one here. */
  tags?: string[];
}

export const ContentAPI = {
  getAllContent: (config: CallConfig) => client.get<ContentList>(config, 'content'),
  /** Loads the content of the store in `STOREID`. */
  getAllContentWithStorID(
    baseConfig: CallConfig,
    { enableBff, tags = [] }: StoreContentRequest = {},
  ) {
    const config = enableBff ? updateHeadersWithBFFConfig(baseConfig) : baseConfig;
    const tag = tags.length > 0 ? '&tags[]=Promotions' : '';
    return client.get<StoreContent>(config, path`content?storeId=${config.STOREID}` + tag);
  },
  getContentFaqDetail: (config: CallConfig, tags: string | readonly string[]) =>
    client.get<{ data?: ServerFaqCategory[] }>(config, path`faqs?tags[]=${tags}`),

  // Not used by the app.
  getWelcomeContent: (tag: string | undefined, config: CallConfig) =>
    client.get<ContentList>(config, path`content?tags[]=${tag ?? 'Welcome'}`),
  getContentDataByTag: (tag: string, config: CallConfig) =>
    client.get<ContentList>(config, path`content?plainText=true&&tags[]=${tag}`),
  getAllHtmlContent: (config: CallConfig) =>
    client.get<ContentList>(config, 'content?plainText=false'),
};

export const TranslationAPI = {
  getTranslations: (config: CallConfig) => client.get<TranslationTable>(config, 'translation'),
};

interface ConfigurationFile {
  featureFlags?: RemoteConfigEntry[];
  dateUpdated?: string;
}

/** The country's remote configuration. The remote flags are in `src/api/remote-flags.ts`. */
export const FeatureFlagAPI = {
  /**
   * Loads the remote configuration from its file, or from the main API where the file is missing or
   * empty.
   */
  async getFeatureFlag(config: CallConfig) {
    if (isValidUrlRegx(config.FEATURE_JSON_URL)) {
      const fileConfig = {
        ...config,
        // The timestamp keeps caches between server and device from returning an old file.
        API_URL: `${config.FEATURE_JSON_URL}?timestamp=${Date.now()}`,
      };
      const file = await client.get<ConfigurationFile | null>(fileConfig, '').catch(() => null);
      if (file?.status === responseStatus.OK && file.data?.featureFlags?.length) {
        return { ...file, data: file.data };
      }
    }
    return client.get<ConfigurationFile>(config, 'featuresList');
  },
};

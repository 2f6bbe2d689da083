import { type BuildConfig, buildConfig } from '#/platform/build-config';
import { getCountryIdentifier, getDefaultLanguageCode } from '#/utils/sites';

export interface Environment extends BuildConfig {
  /** The country's name in remote configuration entries. */
  COUNTRY_IDENTIFIER: string;
}

/** The build's settings, with values that depend on its country. */
export const environment: Environment = {
  ...buildConfig,
  API_DEFAULT_LANGUAGE_CODE: getDefaultLanguageCode(buildConfig.API_SITE_ID),
  COUNTRY_IDENTIFIER: getCountryIdentifier(buildConfig.API_SITE_ID),
};

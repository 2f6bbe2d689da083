import { type BuildConfig, buildConfig } from '#/platform/build-config';
import { getCountryIdentifier, getDefaultLanguageCode } from '#/utils/sites';

export interface Environment extends BuildConfig {
  /** The country as remote configuration entries name it. */
  COUNTRY_IDENTIFIER: string;
}

/** The settings of this build with what follows from its site. */
export const environment: Environment = {
  ...buildConfig,
  API_DEFAULT_LANGUAGE_CODE: getDefaultLanguageCode(buildConfig.API_SITE_ID),
  COUNTRY_IDENTIFIER: getCountryIdentifier(buildConfig.API_SITE_ID),
};

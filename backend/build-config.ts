import { CountryCode, type CountryName, CountrySiteId } from '../src/constants';
import type { BuildConfig } from '../src/platform/build-config';
import { getDefaultLanguageCode } from '../src/utils/sites';

/** The app's id at the identity provider. */
export const clientId = 'demo-app';

/**
 * The regions by which the app looks up the write-back service: sectors, or countries without one.
 */
const writeBackRegions = ['LATAM', 'ESSA', 'APAC', CountryCode.Columbia, CountryCode.Mexico];

/**
 * Returns the settings with which the browser app finds this backend. They are added to its page.
 * Other settings, such as the version, are part of the build; the demo has no monitoring and no
 * push service.
 */
export function createBuildConfig(url: string, country: CountryName): Partial<BuildConfig> {
  return {
    ENVIRONMENT: 'development',
    API_SITE_ID: String(CountrySiteId[country]),
    API_DEFAULT_LANGUAGE_CODE: getDefaultLanguageCode(CountrySiteId[country]),
    API_URL: `${url}/api/v1/`,
    API_URL_V2: `${url}/api/v2/`,
    API_URL_BFF: `${url}/bff/v1/`,
    API_KEY: 'demo-gateway-key',
    FEATURE_JSON_URL: `${url}/config/features.json`,
    GROWTH_BOOK_HOST: `${url}/flags/`,
    GROWTH_BOOK_CLIENT_KEY: 'demo-client',
    OKTA_CLIENT_ID: clientId,
    OKTA_REDIRECT_URI: 'trevalo',
    OKTA_DISCOVERY_URI: `${url}/oauth2/default`,
    GPG_HOST: `${url}/payments/`,
    SURVEY_COMPLETED_URL: `${url}/surveys/completed`,
    CONSENT_MANAGER_URL: `${url}/pages/cookies`,
    CUSTOMER_SUPPORT_URL: `${url}/support`,
    CUSTOMER_SUPPORT_APPLICATION_ID: 'trevalo',
    CUSTOMER_SERVICE_DEFAULT_PAGE_SIZE: '10',
    TESSARO_URLS: JSON.stringify(
      Object.fromEntries(
        writeBackRegions.map((region) => [region, { dev: `${url}/writeback/graphql` }]),
      ),
    ),
    TESSARO_ENV: 'dev',
    TESSARO_KEY: 'demo-write-back',
    TESSARO_VERSION: '1',
  };
}

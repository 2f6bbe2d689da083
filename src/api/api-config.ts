import { API_VERSION, Platform } from '#/constants';
import type { RootState } from '#/state/root-state';
import { readConfiguration } from './configuration-values';
import { type Environment, environment } from './environment';
import { getLocalItem } from './storage';

/**
 * Members of `ApiConfig` that choose the authorisation headers of a request: each group of services
 * expects other ones, see `authorisationVariants` in `client.ts`.
 */
export type RouteMarker =
  | 'bff-call'
  | 'products-b2b-bff'
  | 'x-is-bff-request'
  | 'bff-with-accessToken'
  | 'bff'
  | 'cart-persist-b2b-bff';

/** Configuration of a request: its address, store and user. */
export interface ApiConfig extends Partial<Record<RouteMarker, boolean>> {
  /** Base address of the request. Endpoints may replace it by one of the other addresses. */
  API_URL: string;
  /** The main API's address from the build configuration. */
  API_URL_V1: string;
  /** Second deployment of the main API; empty when there is none. */
  API_URL_V2: string;
  API_URL_BFF: string;
  /** The backend-for-frontend's address from the build configuration. */
  API_URL_BFF_V1: string;
  API_KEY: string;
  /** The build's country, one of `CountrySiteId`. */
  API_SITE_ID: string;
  API_DEFAULT_LANGUAGE_CODE: string;
  PLATFORM: string;
  /** Address of the file with the remote configuration. */
  FEATURE_JSON_URL: string;
  GROWTH_BOOK_HOST: string;
  GROWTH_BOOK_CLIENT_KEY: string;
  /** Address of the payments gateway. */
  GPG_HOST: string;
  CUSTOMER_SUPPORT_APPLICATION_ID: string;
  CUSTOMER_SUPPORT_URL: string;
  /** Address of the suggested-order service; false where the country has none. */
  CAF_API_URL: string | false;
  /** Address of the smart-order service; false where the country has none. */
  BRAIN_CAF_URL: string | false;
  /** Id of the current store; empty if there is none. */
  STOREID: string;
  /**
   * Access token: null when the user isn't signed in, empty when the request is deliberately sent
   * without one.
   */
  TOKEN: string | null;
  locale?: string;
  /** Time-out in milliseconds. */
  timeout?: number;
  /** The maker's sales organisation that serves the store. */
  salesOrg?: string;
  /** A country's name, sent as a header. Nothing sets it yet. */
  'country-name'?: string;
}

/** Configuration of a request for callers without a Redux store. */
export type CallConfig = Partial<ApiConfig>;

/** Options that the parameters of any API action can have, besides its own fields. */
export interface CallOptions {
  locale?: string;
  /** Version of the main API, such as "v3". */
  version?: string;
  bffVersion?: string;
  /**
   * True when `bffVersion` belongs in the path and not in the address of the backend-for-frontend.
   */
  ignoreVersionReplace?: boolean;
  /** True to send the request without the user's token. */
  skipToken?: boolean;
}

/**
 * Creates the part of the configuration that is the same in all requests for one store and
 * language.
 */
export function buildStaticConfig(
  build: Environment,
  CAF_API_URL: string | false,
  BRAIN_CAF_URL: string | false,
  locale: string | undefined,
  STOREID: string,
): ApiConfig {
  return {
    API_URL: '',
    API_URL_V1: build.API_URL,
    API_URL_V2: build.API_URL_V2,
    API_URL_BFF: '',
    API_URL_BFF_V1: build.API_URL_BFF,
    API_KEY: build.API_KEY,
    API_SITE_ID: build.API_SITE_ID,
    API_DEFAULT_LANGUAGE_CODE: build.API_DEFAULT_LANGUAGE_CODE,
    PLATFORM: Platform.Mobile,
    FEATURE_JSON_URL: build.FEATURE_JSON_URL,
    GROWTH_BOOK_HOST: build.GROWTH_BOOK_HOST,
    GROWTH_BOOK_CLIENT_KEY: build.GROWTH_BOOK_CLIENT_KEY,
    GPG_HOST: build.GPG_HOST,
    CUSTOMER_SUPPORT_APPLICATION_ID: build.CUSTOMER_SUPPORT_APPLICATION_ID,
    CUSTOMER_SUPPORT_URL: build.CUSTOMER_SUPPORT_URL,
    CAF_API_URL,
    BRAIN_CAF_URL,
    STOREID,
    TOKEN: '',
    ...(locale && { locale }),
  };
}

/** Replaces the version in an address, such as "v1" in "https://api.example/v1/". */
export function getVersionedUrl(
  url: string,
  version: string | undefined,
  baseVersion: string,
): string {
  return version ? url.replace(baseVersion, () => version) : url;
}

/** Creates the configuration of one request. Actions and endpoints may change it. */
export function createApiConfig(state: RootState, options: CallOptions = {}): ApiConfig {
  const services = readConfiguration(state.global.featureFlags);
  const config = buildStaticConfig(
    environment,
    services.Config_CAF_URL ?? false,
    services.Config_Brain_CAF_URL ?? false,
    options.locale,
    state.store.currentStore?.storeId ?? '',
  );
  const bffVersion = options.ignoreVersionReplace ? undefined : options.bffVersion;
  return {
    ...config,
    API_URL: getVersionedUrl(config.API_URL_V1, options.version, API_VERSION.V1),
    API_URL_BFF: getVersionedUrl(config.API_URL_BFF_V1, bffVersion, API_VERSION.V1),
    TOKEN: options.skipToken ? '' : getLocalItem<string>('accessToken'),
  };
}

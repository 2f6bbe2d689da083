import type { ApiConfig, CallConfig, RouteMarker } from '../api-config';

// Each gives a copy: what its caller sends next goes its own way.

/** For the backend-for-frontend. */
export function markForBff(config: CallConfig, marker: RouteMarker): CallConfig {
  return { ...config, API_URL: config.API_URL_BFF, [marker]: true };
}

/** For the second deployment of the main API, where the build has one. */
export function withSecondApi(config: CallConfig): CallConfig {
  return { ...config, API_URL: config.API_URL_V2 || config.API_URL };
}

/** For the usual version of the main API, where the call comes with one of another version. */
export function withUsualVersion(config: ApiConfig): ApiConfig {
  return { ...config, API_URL: config.API_URL_V1 };
}

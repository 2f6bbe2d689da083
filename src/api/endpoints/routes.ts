import type { ApiConfig, CallConfig, RouteMarker } from '../api-config';

// Each function gives a changed copy of the configuration: what its caller sends next goes its own
// way.

/** Configuration for a call of the backend-for-frontend. */
export function markForBff(config: CallConfig, marker: RouteMarker): CallConfig {
  return { ...config, API_URL: config.API_URL_BFF, [marker]: true };
}

/** Configuration for the second deployment of the main API, where the build has one. */
export function withSecondApi(config: CallConfig): CallConfig {
  return { ...config, API_URL: config.API_URL_V2 || config.API_URL };
}

/**
 * Configuration for the usual version of the main API, where the call comes with one of another
 * version.
 */
export function withDefaultVersion(config: ApiConfig): ApiConfig {
  return { ...config, API_URL: config.API_URL_V1 };
}

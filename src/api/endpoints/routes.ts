import type { CallConfig, RouteMarker } from '../api-config';

/** Sends the call, and whatever else goes out with this configuration, to the backend-for-frontend. */
export function markForBff(config: CallConfig, marker: RouteMarker): CallConfig {
  return Object.assign(config, { API_URL: config.API_URL_BFF, [marker]: true });
}

/** A copy for the second deployment of the main API, where the build has one. */
export function withSecondApi(config: CallConfig): CallConfig {
  return { ...config, API_URL: config.API_URL_V2 || config.API_URL };
}

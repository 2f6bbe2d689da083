import type { ApiConfig, CallConfig, RouteMarker } from '../api-config';
import { updateHeadersWithBFFConfig } from '../client';

// Each function returns a changed copy of the configuration, so that the caller's next request
// isn't affected.

/**
 * Returns the configuration for a request to the backend-for-frontend, with the headers that the
 * marker stands for. Most of its services take those of `updateHeadersWithBFFConfig`.
 */
export function markForBff(config: CallConfig, marker: RouteMarker): CallConfig {
  return { ...config, API_URL: config.API_URL_BFF, [marker]: true };
}

/**
 * Returns the configuration with `API_URL_V2`, a second deployment of the main API, if the build
 * has one.
 */
export function withApiUrlV2(config: CallConfig): CallConfig {
  return { ...config, API_URL: config.API_URL_V2 || config.API_URL };
}

/**
 * Returns the configuration for the default version of the main API, whatever version the caller
 * uses.
 */
export function withDefaultVersion(config: ApiConfig): ApiConfig {
  return { ...config, API_URL: config.API_URL_V1 };
}

export interface RewardsRoute {
  /** True to use the backend-for-frontend. */
  useRewardsBFF?: boolean;
}

/**
 * Chooses between the old and the new address of the rewards service, depending on the country's
 * flag.
 */
export function chooseRoute(
  { useRewardsBFF }: RewardsRoute,
  config: CallConfig,
  bffPath: string,
  mainPath: string,
): [CallConfig, string] {
  return useRewardsBFF ? [updateHeadersWithBFFConfig(config), bffPath] : [config, mainPath];
}

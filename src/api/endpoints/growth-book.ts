import type { CallConfig } from '../api-config';
import { requestExternalService } from '../external-services';

export const GrowthBookFeaturesAPI = {
  /** Loads the remote flags in the format of the GrowthBook client. */
  getFeatureFlags: (config: CallConfig) =>
    requestExternalService<{ features?: Record<string, unknown> }>(config, {
      method: 'get',
      baseURL: `${config.GROWTH_BOOK_HOST}api/features/${config.GROWTH_BOOK_CLIENT_KEY}`,
      path: '',
      headers: {},
      isOtherFormat: true,
    }),
};

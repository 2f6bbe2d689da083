import { useFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { getCategoryAndBrandAction } from '#/state/digital-order/loading';

export function useDigitalOrder() {
  const { dispatchApi } = useReduxApi();
  const { Config_CategoryApiVersion, Config_ProductCategories_Version } = useFeatureFlagHook();
  return {
    /** Loads categories and brands. Called by sections that show these. */
    handleGetCategoryAndBrands: () => {
      void dispatchApi(getCategoryAndBrandAction, {
        version: Config_CategoryApiVersion,
        versionToStale: Config_ProductCategories_Version,
      });
    },
  };
}

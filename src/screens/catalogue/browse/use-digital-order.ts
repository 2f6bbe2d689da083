import { useFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { getCategoryAndBrandAction } from '#/state/digital-order/loading';

export function useDigitalOrder() {
  const { dispatchApi } = useReduxApi();
  const { Config_CategoryApiVersion, Config_ProductCategories_Version } = useFeatureFlagHook();
  return {
    /** Sections that show categories or brands call it whenever the current store is another one. */
    handleGetCategoryAndBrands: () => {
      void dispatchApi(getCategoryAndBrandAction, {
        version: Config_CategoryApiVersion,
        versionToStale: Config_ProductCategories_Version,
      });
    },
  };
}

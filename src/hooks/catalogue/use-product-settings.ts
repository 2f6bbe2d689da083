import { AppImagesId } from '#/constants';
import {
  useFeatureFlagHook,
  useGBFeatureFlagHook,
  useLocalFeatureFlag,
} from '#/hooks/api/use-feature-flags';
import { useAppImage } from '#/hooks/app/use-app-image';
import { useCurrencyFormatter } from '#/hooks/app/use-currency-formatter';
import { useLanguage } from '#/hooks/language/use-language';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useAppSelector } from '#/state/hooks';
import { selectAccessList } from '#/state/selectors';
import { useUnsavedChangesAction } from './use-unsaved-changes';

/**
 * Returns settings that all views of products need. Call it once in a screen and pass the result to
 * the cards.
 */
export function useProductSettings() {
  const remote = useGBFeatureFlagHook();
  const local = useLocalFeatureFlag();
  const { Show_Minimum_Quantity_Section } = useFeatureFlagHook();
  const { currentLanguageCode, getLocaleValue } = useLanguage();
  const { getAppImagesById } = useAppImage();
  const { currencyFormat, pointFormat } = useCurrencyFormatter();
  const { RedirectToView, GoBack } = useNavigate();
  const { handleValidateUnsavedChanges } = useUnsavedChangesAction();
  const storeType = useAppSelector((state) => state.store.currentStore?.permissions);
  const accessList = useAppSelector(selectAccessList);
  const splitRule = useAppSelector((state) => state.order.splitRule);

  return {
    defaultProductImage: getAppImagesById(AppImagesId.DefaultProductImage),
    emptySearchImage: getAppImagesById(AppImagesId.EmptySearchImage),
    currentLanguageCode,
    selectors: {
      /** Type of the store: CE, DO or CEDO. */
      permission: storeType,
      splitRule,
      accessList,
    },
    featureFlags: {
      isNewDesignEnabled: remote.isNewDesignEnabled,
      isNewDesignEnabledMexico: remote.isNewDesignEnabledMexico,
      isBffMultipleCartPersist: remote.isBffMultipleCartPersist,
      disablePersistCartAPI: remote.disablePersistCartAPI,
      isSOLLMEnabled: remote.isSOLLMEnabled,
      bffProducts: remote.bffProducts,
      enableSOWithProductBFF: remote.enableSOWithProductBFF,
      Show_Minimum_Quantity_Section,
      applicableFixedDiscount: local.applicableFixedDiscount,
      isMexico: local.isMexico,
      showMinusSignForContractualDiscount: local.showMinusSignForContractualDiscount,
      isShowContractualDiscountWithPercent: local.isShowContractualDiscountWithPercent,
      hideContractualDiscountLabel: local.hideContractualDiscountLabel,
      contractualDiscountPercentInFloorFigure: local.contractualDiscountPercentInFloorFigure,
      isDiscountTypesForVanAndPreSell: local.isDiscountTypesForVanAndPreSell,
      showContractualDiscountValue: local.showContractualDiscountValue,
      isPoland: local.isPoland,
      useListSellingPriceInsteadListPrice: local.useListSellingPriceInsteadListPrice,
      showDepositAddLimitText: local.showDepositAddLimitText,
      getVersionedValue: remote.getVersionedValue,
      isDesignVersion3_1: remote.isDesignVersion3_1,
      enableSOCategoriesFilter: local.enableSOCategoriesFilter,
      showDepositFeeAndReturn: local.showDepositFeeAndReturn,
    },
    methods: {
      getAppImagesById,
      currencyFormat,
      pointFormat,
      RedirectToView,
      GoBack,
      handleValidateUnsavedChanges,
      getLocaleValue,
    },
  };
}

export type ProductSettings = ReturnType<typeof useProductSettings>;

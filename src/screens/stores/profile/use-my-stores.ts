import { CREDIT_BLOCK_Y, permissions } from '#/constants';
import { useGBFeatureFlagHook, useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { rewardsCatalogueTab, views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTransferPointsHook } from '#/hooks/rewards/use-transfer-points';
import { useAppSelector } from '#/state/hooks';
import { selectStoreType } from '#/state/selectors';

/** What the store profile shows of the current store, and where it leads. */
export function useMyStores() {
  const { RedirectToView } = useNavigate();
  const { storeSelectList } = useTransferPointsHook();
  const { isNewDesignEnabled, isNewDesignEnabledMexico, isBFFCreditManagementEnabled } =
    useGBFeatureFlagHook();
  const country = useLocalFeatureFlag();
  const store = useAppSelector((state) => state.store.currentStore);
  const storeType = useAppSelector(selectStoreType);
  const orderCredit = useAppSelector((state) => state.order.orderCredit);

  const isBlocked = orderCredit?.block === CREDIT_BLOCK_Y;
  const hasRecord = orderCredit !== undefined && Object.keys(orderCredit).length > 0;
  const isCreditShown = hasRecord && (!isNewDesignEnabled || isBFFCreditManagementEnabled);
  return {
    store,
    storeType,
    isNewDesignEnabled,
    showTaxId: country.showTaxId,
    orderCredit: isCreditShown && storeType !== permissions.CE ? orderCredit : undefined,
    isStatusBlocked: country.showRewardsOnHold && isBlocked,
    /** The figures of the credit say so themselves. */
    isBlockShown: isBlocked && !isCreditShown && storeType !== permissions.CE,

    hasRewards: storeType !== permissions.DO,
    isShowTransferButton:
      !isNewDesignEnabledMexico &&
      storeSelectList.some((candidate) => candidate.permissions !== permissions.DO),
    canAddStore: country.addStoreFeature && !country.hideAddNewStoreSection,
    addStoreFeatureOnlineFlow: country.addStoreFeatureOnlineFlow,

    onAddStore: () => RedirectToView(views.addStoreView),
    handleTransferPoints: () => RedirectToView(views.TransferPointsView),
    handleTradeForRewards: () => RedirectToView(views.MainTab, rewardsCatalogueTab),
    navigateToFAQ: () => RedirectToView(views.faq),
  };
}

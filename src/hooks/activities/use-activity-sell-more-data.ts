import { ContentTag, SellMoreType } from '#/constants';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useContent } from '#/hooks/content/use-content';
import {
  getFirstPositionData,
  getMustHaveProductsData,
  getRacksAndCoolersData,
  getSellMoreBFFAction,
} from '#/state/activity/perfect-store';
import { getStoreExecutionTargetData } from '#/state/activity/store-execution';
import { useAppStore } from '#/state/hooks';
import { selectStoreId } from '#/state/selectors';

/** What the service for targets calls the sections that it has data for. */
const targetTypes: Partial<Record<string, string>> = {
  [SellMoreType.FirstPositionChallenge]: 'firstposition',
  [SellMoreType.MustHaves]: 'musthaveproducts',
  [SellMoreType.RacksAndCoolersTarget]: 'racksandcoolers',
};

/** What the store can do to sell more: which sections its content wants, and the loads for them. */
export function useActivitySellMoreData() {
  const { getState } = useAppStore();
  const { dispatchApi } = useReduxApi();
  const { handleContentData } = useContent();
  const getStore = () => ({ storeId: selectStoreId(getState()) ?? '' });
  const sections = handleContentData(ContentTag.SELL_MORE_DISPLAY_ORDER) ?? [];
  return {
    /** Sections in the order of the content. */
    sections,
    recommendations: handleContentData(ContentTag.RECOMMENDATIONS_TO_SELL_MORE) ?? [],
    getFirstPositionPerfectStore: () => dispatchApi(getFirstPositionData, getStore()),
    getMustHaveProduct: () => dispatchApi(getMustHaveProductsData, getStore()),
    getAvailabilityData: () => dispatchApi(getRacksAndCoolersData, getStore()),
    getStoreExecutionTarget: () => dispatchApi(getStoreExecutionTargetData, getStore()),
    /** All sections in one answer. Tells whether there is anything for them. */
    getSellMoreBFF: () =>
      dispatchApi(getSellMoreBFFAction, {
        targetTypes: sections.flatMap(({ id }) => targetTypes[String(id)] ?? []),
        isPerfectStoreData: true,
      }),
  };
}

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

/** Names that the server for targets uses for the sections it has data for. */
const targetTypes: Partial<Record<string, string>> = {
  [SellMoreType.FirstPositionChallenge]: 'firstposition',
  [SellMoreType.MustHaves]: 'musthaveproducts',
  [SellMoreType.RacksAndCoolersTarget]: 'racksandcoolers',
};

/**
 * Returns the "sell more" sections that the store's content lists, and the functions that load
 * their data.
 */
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
    /** Loads all sections in one request. Returns whether there is data for them. */
    getSellMoreBFF: () =>
      dispatchApi(getSellMoreBFFAction, {
        targetTypes: sections.flatMap(({ id }) => targetTypes[String(id)] ?? []),
        isPerfectStoreData: true,
      }),
  };
}

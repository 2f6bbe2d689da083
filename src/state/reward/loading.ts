import type { ApiConfig } from '#/api/api-config';
import {
  RewardAPI,
  type RewardCatalogue,
  type RewardEntry,
  type RewardQuery,
} from '#/api/endpoints/rewards';
import { withDefaultVersion } from '#/api/endpoints/routes';
import { asFilled, asList, type RequestResult, requestSafely } from '#/api/request-safely';
import type { ApiResponse } from '#/api/response';
import { REWARDS_FILTER_TYPE, RewardsType } from '#/constants';
import { getCountryFlags } from '#/domain/pricing/country-flags';
import type { RecordId } from '#/domain/pricing/types';
import { loadForStore } from '../load-for-store';
import { showLoadFailure } from '../overlay/actions';
import { type BagCheck, renewBagAction } from '../reward-cart/changes';
import type { AppThunk } from '../thunk';
import { getRewardPointsAction } from '../user/points';
import {
  initialPointsBreakdownSuccess,
  pointsBreakdownCountReset,
  pointsBreakdownSuccess,
  rewardsBonusDataSuccess,
  rewardsRenewed,
  rewardsSuccess,
} from './reducer';

type Bonuses = RequestResult<RewardCatalogue>;

/** The rewards that a number of orders has earned, in countries that have such. */
function askForBonuses({ useRewardsBFF }: RewardQuery, config: ApiConfig): Promise<Bonuses> {
  if (!getCountryFlags(config.API_SITE_ID).enableBonusReward) return Promise.resolve({ value: {} });
  const request = { rewardType: RewardsType.BonusProducts, showAlert: true, useRewardsBFF };
  return requestSafely(
    () => RewardAPI.getRewards(request, config),
    (bonuses) => bonuses ?? {},
  );
}

/** What a catalogue says of the way in which it may be redeemed. */
const readTerms = ({
  maxRedeemableCurrency,
  maxRedeemableRewardPercent,
  PointsPerCurrencyUnit: pointsPerCurrencyUnit,
  unusedTrevalovouchers,
}: RewardCatalogue) => ({
  maxRedeemableCurrency,
  maxRedeemableRewardPercent,
  pointsPerCurrencyUnit,
  unusedTrevalovouchers,
});

const isOfAllKinds = ({ rewardType = REWARDS_FILTER_TYPE.ALL, onlyInStock }: RewardQuery) =>
  rewardType === REWARDS_FILTER_TYPE.ALL && !onlyInStock;

const takeRewards =
  (
    catalogue: RewardCatalogue,
    bonuses: Bonuses,
    request: RewardQuery,
    config: ApiConfig,
  ): AppThunk =>
  (dispatch) => {
    const bonusRewards = 'value' in bonuses ? bonuses.value : {};
    const bonusItems = asList(bonusRewards.items) ?? [];
    if ('failure' in bonuses && !bonuses.failure.isExpected) {
      dispatch(showLoadFailure(bonuses.failure));
    }
    if (bonusItems.length > 0) dispatch(rewardsBonusDataSuccess({ bonusRewards }));
    const rewards = [...bonusItems, ...(catalogue.items ?? [])];
    dispatch(
      rewardsSuccess({
        rewardsData: rewards,
        rewardTypes: catalogue.rewardType ?? [],
        rewardTypeCount: catalogue.rewardTypeCount ?? 0,
        ...readTerms(catalogue),
      }),
    );
    const isWhole = isOfAllKinds(request) && catalogue.items !== undefined;
    void dispatch(renewBagAction({ rewards, isWhole, hasBonuses: 'value' in bonuses }, config));
  };

const readCatalogue = (body: RewardCatalogue) =>
  (asList(body.items) ?? asList(body.rewardType)) && body;

/** Compares the bag with what its rewards cost now. The catalogue's own list keeps its filter. */
export const checkBagAction =
  (
    { useRewardsBFF }: Pick<RewardQuery, 'useRewardsBFF'>,
    config: ApiConfig,
  ): AppThunk<Promise<BagCheck>> =>
  async (dispatch) => {
    const catalogue = await dispatch(
      loadForStore({
        name: 'bagPrices',
        config,
        request: () => {
          const request = {
            rewardType: REWARDS_FILTER_TYPE.ALL,
            onlyInStock: false,
            useRewardsBFF,
          };
          return RewardAPI.getRewards(request, config);
        },
        select: ({ items, ...terms }) => asList(items) && { ...terms, items },
        onSuccess: ({ items = [], ...terms }) =>
          rewardsRenewed({ rewards: items, terms: readTerms(terms) }),
      }),
    );
    if (!catalogue) return 'unknown';
    const { items: rewards = [] } = catalogue;
    return dispatch(renewBagAction({ rewards, isWhole: true, hasBonuses: false }, config));
  };

/** What the store can have for its points, its bonuses first. An empty list when that can't be had. */
export const getAllRewardsAction =
  (request: RewardQuery, config: ApiConfig): AppThunk<Promise<RewardEntry[]>> =>
  async (dispatch, getState) => {
    let bonuses: Bonuses = { value: {} };
    const catalogue = await dispatch(
      loadForStore({
        name: 'rewards',
        config,
        request: async () => {
          const asked = askForBonuses(request, config);
          const answer = await RewardAPI.getRewards(request, config);
          bonuses = await asked;
          return answer;
        },
        select: readCatalogue,
        onSuccess: (body) => takeRewards(body, bonuses, request, config),
        onError: showLoadFailure,
      }),
    );
    return catalogue ? getState().reward.rewards : [];
  };

interface HistoryRequest {
  storeId: string;
  /** What kinds of entries, of what time, from where on. */
  args?: object;
  useRewardsBFF?: boolean;
}

const loadHistory = (
  { storeId, args, useRewardsBFF }: HistoryRequest,
  config: ApiConfig,
  take: typeof pointsBreakdownSuccess | typeof initialPointsBreakdownSuccess,
) =>
  loadForStore({
    name: 'pointsHistory',
    config,
    offlineKey: take === initialPointsBreakdownSuccess ? args : undefined,
    request: () => RewardAPI.getPointsBreakdown({ storeId, args, useRewardsBFF }, config),
    select: (page) => asList(page.data) && page,
    onSuccess: (page) => (page.data?.length ? take(page) : pointsBreakdownCountReset()),
  });

/** Deliveries bring points while the app is open: the balance beside the movements is as new as they are. */
const withBalance =
  <Result>(
    { storeId, useRewardsBFF }: HistoryRequest,
    config: ApiConfig,
    load: AppThunk<Result>,
  ): AppThunk<Result> =>
  (dispatch) => {
    void dispatch(getRewardPointsAction({ storeId, useRewardsBFF }, withDefaultVersion(config)));
    return dispatch(load);
  };

/** Where the store's points have come from and gone to: the first page of an order or a filter. */
export const getInitialPointsBreakdownAction = (request: HistoryRequest, config: ApiConfig) =>
  withBalance(request, config, loadHistory(request, config, initialPointsBreakdownSuccess));
export const getAllPointsBreakdownAction = (request: HistoryRequest, config: ApiConfig) =>
  loadHistory(request, config, pointsBreakdownSuccess);

/** Loads the last few movements. What the page of the history holds stays as it is. */
export const getLatestPointsAction = (request: HistoryRequest, config: ApiConfig) => {
  const args = { type: 'all', offset: 0, order: 'desc', limit: 3 };
  const load = loadForStore({
    name: 'latestPoints',
    config,
    request: () => RewardAPI.getPointsBreakdown({ ...request, args }, config),
    select: ({ data }) => asList(data),
  });
  return withBalance(request, config, load);
};

/** Loads the choices of a form. Returns undefined when they can't be had, and the user is told. */
const loadOptions =
  <Body, Options>(
    ask: () => Promise<ApiResponse<Body>>,
    read: (body: Body) => Options,
  ): AppThunk<Promise<NonNullable<Options> | undefined>> =>
  async (dispatch) => {
    const outcome = await requestSafely(ask, read);
    if ('value' in outcome) return outcome.value;
    dispatch(showLoadFailure(outcome.failure));
  };

export const getAllVendorOptionsAction = (_request: object, config: ApiConfig) =>
  loadOptions(() => RewardAPI.getAllVendorOptions(config), asList);
/** Cities, provinces of a city, or districts of a province. */
export const getLocationsAction = (
  request: { city?: RecordId; province?: RecordId },
  config: ApiConfig,
) => loadOptions(() => RewardAPI.getLocations(request, config), asFilled);

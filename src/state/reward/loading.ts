import type { Answer } from '#/api/answers';
import type { ApiConfig } from '#/api/api-config';
import { asFilled, askServer, asList, type Outcome } from '#/api/ask-server';
import {
  RewardAPI,
  type RewardCatalogue,
  type RewardEntry,
  type RewardQuery,
} from '#/api/endpoints/rewards';
import { withUsualVersion } from '#/api/endpoints/routes';
import { RewardsType } from '#/constants';
import { getSwitches } from '#/domain/pricing/site-switches';
import type { RecordId } from '#/domain/pricing/types';
import { loadForStore } from '../load-for-store';
import { showLoadFailure } from '../overlay/actions';
import type { AppThunk } from '../thunk';
import { getRewardPointsAction } from '../user/points';
import {
  initialPointsBreakdownSuccess,
  pointsBreakdownCountReset,
  pointsBreakdownSuccess,
  rewardsBonusDataSuccess,
  rewardsSuccess,
} from './reducer';

type Bonuses = Outcome<RewardCatalogue>;

/** The rewards that a number of orders has earned, in countries that have such. */
function askForBonuses({ useRewardsBFF }: RewardQuery, config: ApiConfig): Promise<Bonuses> {
  if (!getSwitches(config.API_SITE_ID).enableBonusReward) return Promise.resolve({ value: {} });
  const request = { rewardType: RewardsType.BonusProducts, showAlert: true, useRewardsBFF };
  return askServer(
    () => RewardAPI.getRewards(request, config),
    (bonuses) => bonuses ?? {},
  );
}

const takeRewards =
  (catalogue: RewardCatalogue, bonuses: Bonuses): AppThunk =>
  (dispatch) => {
    const bonusRewards = 'value' in bonuses ? bonuses.value : {};
    const bonusItems = asList(bonusRewards.items) ?? [];
    if ('failure' in bonuses && !bonuses.failure.isRefusal) {
      dispatch(showLoadFailure(bonuses.failure));
    }
    if (bonusItems.length > 0) dispatch(rewardsBonusDataSuccess({ bonusRewards }));
    const { maxRedeemableCurrency, maxRedeemableRewardPercent, unusedTrevalovouchers } = catalogue;
    dispatch(
      rewardsSuccess({
        rewardsData: [...bonusItems, ...(catalogue.items ?? [])],
        rewardTypes: catalogue.rewardType ?? [],
        rewardTypeCount: catalogue.rewardTypeCount ?? 0,
        pointsPerCurrencyUnit: catalogue.PointsPerCurrencyUnit,
        maxRedeemableCurrency,
        maxRedeemableRewardPercent,
        unusedTrevalovouchers,
      }),
    );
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
        ask: async () => {
          const asked = askForBonuses(request, config);
          const answer = await RewardAPI.getRewards(request, config);
          bonuses = await asked;
          return answer;
        },
        read: (body) => (asList(body.items) ?? asList(body.rewardType)) && body,
        take: (body) => takeRewards(body, bonuses),
        fail: showLoadFailure,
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
    question: take === initialPointsBreakdownSuccess ? args : undefined,
    ask: () => RewardAPI.getPointsBreakdown({ storeId, args, useRewardsBFF }, config),
    read: (page) => asList(page.data) && page,
    take: (page) => (page.data?.length ? take(page) : pointsBreakdownCountReset()),
  });

/** Deliveries bring points while the app is open: the balance beside the movements is as new as they are. */
const withBalance =
  <Result>(
    { storeId, useRewardsBFF }: HistoryRequest,
    config: ApiConfig,
    load: AppThunk<Result>,
  ): AppThunk<Result> =>
  (dispatch) => {
    void dispatch(getRewardPointsAction({ storeId, useRewardsBFF }, withUsualVersion(config)));
    return dispatch(load);
  };

/** Where the store's points have come from and gone to: the first page of an order or a filter. */
export const getInitialPointsBreakdownAction = (request: HistoryRequest, config: ApiConfig) =>
  withBalance(request, config, loadHistory(request, config, initialPointsBreakdownSuccess));
export const getAllPointsBreakdownAction = (request: HistoryRequest, config: ApiConfig) =>
  loadHistory(request, config, pointsBreakdownSuccess);

/** For a look at the last few movements: what the page of the history holds stays as it is. */
export const getLatestPointsAction = (request: HistoryRequest, config: ApiConfig) => {
  const args = { type: 'all', offset: 0, order: 'desc', limit: 3 };
  const load = loadForStore({
    name: 'latestPoints',
    config,
    ask: () => RewardAPI.getPointsBreakdown({ ...request, args }, config),
    read: ({ data }) => asList(data),
  });
  return withBalance(request, config, load);
};

/** Choices of a form. Nothing comes back when they can't be had, and the user is told. */
const loadOptions =
  <Body, Options>(
    ask: () => Promise<Answer<Body>>,
    read: (body: Body) => Options,
  ): AppThunk<Promise<NonNullable<Options> | undefined>> =>
  async (dispatch) => {
    const outcome = await askServer(ask, read);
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

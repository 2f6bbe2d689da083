import type { ApiConfig } from '#/api/api-config';
import { CacheService, CONSTANTS } from '#/api/cache-service';
import { readConfiguration } from '#/api/configuration-values';
import { type ActivityPoints, AuthAPI } from '#/api/endpoints/auth';
import { RewardAPI } from '#/api/endpoints/rewards';
import { asFilled, requestOrUndefined, requestSafely } from '#/api/request-safely';
import { Platform } from '#/constants';
import { loadForStore } from '../load-for-store';
import { loadFulfilled, loadInvalidated } from '../loads/reducer';
import { sendOnce } from '../send-once';
import { updateAllStorePoint } from '../store/actions';
import { noteCurrentStore } from '../store/noted-store';
import type { AppThunk } from '../thunk';
import { getRewardPointSuccess, loginPointsEarnedUser, watchedSuccess } from './actions';
import { noteSession } from './session';

interface PointsRequest {
  storeId: string;
  useRewardsBFF?: boolean;
  isRegistration?: boolean;
}

/** The balance of a store. */
export const getRewardPointsAction =
  (request: PointsRequest, config: ApiConfig): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { storeId, useRewardsBFF, isRegistration } = request;
    await dispatch(
      loadForStore({
        name: 'points',
        config,
        request: () => RewardAPI.getPoints({ storeId, useRewardsBFF }, config),
        select: ({ points, pointsSummary }) => {
          const isKnown = points !== undefined && points !== null;
          return isKnown ? { points, pointsSummary } : undefined;
        },
        onSuccess: (balance) =>
          getRewardPointSuccess({ ...balance, isRegistration, useRewardsBFF }),
      }),
    );
  };

/** Drops a balance that was asked for before points came, since it would take them back. */
const dropEarlierBalance = () => loadFulfilled('points');

export interface LoginActivity {
  storeId: string;
  activityType: 'login';
  isLogin?: boolean;
  firstLogin?: boolean;
  useRewardsBFF?: boolean;
  enablePostPointsApi?: boolean;
}

/** Tells the loyalty programme that a store's user has signed in, which may earn points. */
export const logUserActivityAction =
  (activity: LoginActivity, config: ApiConfig): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { storeId, firstLogin, enablePostPointsApi, useRewardsBFF } = activity;
    if (config.PLATFORM === Platform.Mobile && !enablePostPointsApi && !firstLogin) return;
    const isSameSession = noteSession();
    const outcome = await requestSafely(() => AuthAPI.logUserActivity(activity, config), asFilled);
    if (!isSameSession()) return;
    if ('failure' in outcome) {
      if (!outcome.failure.isExpected) dispatch(loadInvalidated('signInPoints'));
      return;
    }
    CacheService.setCache(CONSTANTS.enablePostPoints, false);
    const pointsEarnedUser = outcome.value;
    const storePointsData = { storeId, rewardPoints: pointsEarnedUser.rewardPoints };
    const { currentStore } = getState().store;
    // The user's balance is that of the store they work in, which may be another one by now.
    const isShown = !currentStore || currentStore.storeId === storeId;
    dispatch(
      isShown
        ? loginPointsEarnedUser({ pointsEarnedUser, storePointsData, useRewardsBFF })
        : updateAllStorePoint({ storePointsData }),
    );
    if (isShown && getState().user.loginPointsEarnedFlag) dispatch(dropEarlierBalance());
    // The response doesn't tell which of two balances has grown.
    const { Config_Zatca_PointsSection } = readConfiguration(getState().global.featureFlags);
    if (isShown && Config_Zatca_PointsSection) {
      void dispatch(getRewardPointsAction({ storeId, useRewardsBFF }, config));
    }
  };

interface WatchedActivity {
  activitySlug: string;
  /** What was done: one of `ActivitySlugTypes`. */
  tag: string;
  useRewardsBFF?: boolean;
}

/** A video was watched, or a survey completed. Nothing comes back as long as nobody has judged it. */
export const handleWatchedActivityAction =
  (activity: WatchedActivity, config: ApiConfig): AppThunk<Promise<ActivityPoints | undefined>> =>
  (dispatch, getState) => {
    const [isSameSession, isSameStore] = [noteSession(), noteCurrentStore(getState)];
    const write = { kind: 'activity', storeId: config.STOREID, contentKey: activity.activitySlug };
    return sendOnce(write, async () => {
      const points = await requestOrUndefined(
        () => AuthAPI.watchedActivity(activity, config),
        (body) => (typeof body.success === 'boolean' ? body : undefined),
      );
      if (points?.success && isSameSession() && isSameStore()) {
        dispatch(dropEarlierBalance());
        dispatch(watchedSuccess(points));
      }
      return points;
    });
  };

import type { ApiConfig } from '#/api/api-config';
import { asList, withList } from '#/api/ask-server';
import { ActivityAPI, type PerfectStoreAnswer, type StoreQuery } from '#/api/endpoints/activities';
import { loadForStore } from '../load-for-store';
import { targetsSuccess } from '../target/reducer';
import type { AppThunk } from '../thunk';
import {
  getFirstPositionError,
  getFirstPositionSuccess,
  getPerfectStoreBffFailed,
  getPerfectStoreBffSuccess,
  initFirstPosition,
  initMustHaveProducts,
  initPerfectStore,
  initRacksAndCoolers,
  mustHaveProductsError,
  mustHaveProductsSuccess,
  racksAndCoolersError,
  racksAndCoolersSuccess,
} from './reducer';
import type { DisplayTarget, FirstPositionRecord, ServerList } from './types';

/** The challenge to have the maker's shelf stand first. */
export const getFirstPositionData =
  (request: StoreQuery, config: ApiConfig): AppThunk<Promise<FirstPositionRecord | undefined>> =>
  (dispatch) => {
    dispatch(initFirstPosition());
    return dispatch(
      loadForStore({
        name: 'firstPosition',
        config,
        ask: () => ActivityAPI.getFirstPosition(request, config),
        read({ data }) {
          const [first] = data ?? [];
          if (!first) return undefined;
          const { store, ...challenge } = first;
          return { ...challenge, ...store } satisfies FirstPositionRecord;
        },
        take: getFirstPositionSuccess,
        fail: () => getFirstPositionError(),
      }),
    );
  };

/** The products that the store should always have. */
export const getMustHaveProductsData =
  (request: StoreQuery, config: ApiConfig): AppThunk<Promise<ServerList | undefined>> =>
  (dispatch) => {
    dispatch(initMustHaveProducts());
    return dispatch(
      loadForStore({
        name: 'mustHaveProducts',
        config,
        ask: () => ActivityAPI.getMustHaveProduct(request, config),
        read: withList,
        take: mustHaveProductsSuccess,
        fail: () => mustHaveProductsError(),
      }),
    );
  };

/** The displays that the store should have. */
export const getRacksAndCoolersData =
  (
    request: StoreQuery,
    config: ApiConfig,
  ): AppThunk<Promise<ServerList<DisplayTarget> | undefined>> =>
  (dispatch) => {
    dispatch(initRacksAndCoolers());
    return dispatch(
      loadForStore({
        name: 'racksAndCoolers',
        config,
        ask: () => ActivityAPI.getRacksAndCoolersData(request, config),
        read: withList,
        take: racksAndCoolersSuccess,
        fail: () => racksAndCoolersError(),
      }),
    );
  };

const isFilled = (list: ServerList<unknown> | null | undefined) =>
  (asList(list?.data) ?? []).length > 0;

const hasPerfectStore = ({
  firstPosition,
  mustHaveProducts,
  racksAndCoolers,
}: PerfectStoreAnswer) => [firstPosition, mustHaveProducts, racksAndCoolers].some(isFilled);

const takeAnswer =
  (answer: PerfectStoreAnswer, isPerfectStoreData: boolean): AppThunk =>
  (dispatch) => {
    const { targets } = answer;
    // Whoever asks for other kinds learns nothing about the sales targets from an empty list.
    const hasTargets = isPerfectStoreData ? isFilled(targets) : asList(targets?.data) !== undefined;
    if (targets?.data && hasTargets) dispatch(targetsSuccess(targets.data));
    if (hasPerfectStore(answer)) dispatch(getPerfectStoreBffSuccess(answer));
    else if (isPerfectStoreData) dispatch(getPerfectStoreBffFailed());
  };

/** Loads several kinds of targets in one answer; the sales targets come alone. */
export const getSellMoreBFFAction =
  (
    { targetTypes, isPerfectStoreData }: { targetTypes: string[]; isPerfectStoreData: boolean },
    config: ApiConfig,
  ): AppThunk<Promise<{ isDataAvailable: boolean } | undefined>> =>
  async (dispatch) => {
    if (targetTypes.length === 0) return undefined;
    if (isPerfectStoreData) dispatch(initPerfectStore());
    const answer = await dispatch(
      loadForStore({
        name: isPerfectStoreData ? 'perfectStore' : 'salesTargets',
        config,
        ask: () => ActivityAPI.perfectStoreBFf(targetTypes, config),
        read(body) {
          const wanted = isPerfectStoreData ? Object.values(body) : [body.targets];
          return wanted.some((list) => asList(list?.data)) ? body : undefined;
        },
        take: (body) => takeAnswer(body, isPerfectStoreData),
        fail: () => (isPerfectStoreData ? getPerfectStoreBffFailed() : undefined),
      }),
    );
    return answer && { isDataAvailable: hasPerfectStore(answer) };
  };

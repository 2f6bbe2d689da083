import type {
  AssociatedTarget,
  DisplayTarget,
  SalesTarget,
  ServerFirstPosition,
  ServerGame,
  ServerList,
  StoreExecutionTargetRecord,
} from '#/types/activities';
import { encodedQueryString, jsonToQueryString } from '#/utils/urls';
import type { CallConfig } from '../api-config';
import { client } from '../client';
import { path } from './path';
import { chooseRoute, markForBff, type RewardsRoute } from './routes';

export interface StoreQuery {
  storeId: string;
}

/** Marks a completed target as seen by the user. */
export interface ReadCompletion {
  executionId: string | number;
  notifyUserStatus: true;
}

/** The store's targets, of the requested kinds. */
export interface PerfectStoreResponse {
  targets?: ServerList<SalesTarget> | null;
  firstPosition?: ServerList<ServerFirstPosition> | null;
  racksAndCoolers?: ServerList<DisplayTarget> | null;
  mustHaveProducts?: ServerList | null;
}

/** A photo for a task of a display. */
export interface ExecutionUpload {
  executionId: string | number;
  taskIndex: number;
  /** Photo in Base64. */
  image: string;
}

interface UploadedImage {
  isImageUploaded: boolean;
  imageId: string;
  url: string;
}

type GameId = string | number;

/** Result of a spin, which the server has decided. */
export interface SpinResult {
  success?: boolean;
  data?: {
    /** Number of the slice, counted from 1. */
    sliceWon?: number;
    AvailableDailyLimit?: number;
  };
}

export interface LeaderBoardEntry {
  storeName?: string;
  nickName?: string;
  /** What the place wins, in a list of prizes. */
  points?: number;
  /** What the player has scored, in a ranking. */
  value?: number | string;
}

export type LeaderBoard = Partial<
  Record<
    | 'WeeklyPrizes'
    | 'MonthlyPrizes'
    | 'WeeklyRanking'
    | 'MonthlyRanking'
    | 'WinnerOfPreviousWeek'
    | 'WinnerOfPreviousMonth',
    LeaderBoardEntry[] | null
  >
>;

const photoPath = 'perfectstore/executionTargetImageUpload';

const getStorePath = (resource: string, { storeId }: StoreQuery) =>
  path`perfectstore/${resource}/${storeId}`;

export const ActivityAPI = {
  getFirstPosition: (request: StoreQuery, config: CallConfig) =>
    client.get<ServerList<ServerFirstPosition>>(config, getStorePath('firstposition', request)),
  getMustHaveProduct: (request: StoreQuery, config: CallConfig) =>
    client.get<ServerList>(config, getStorePath('musthaveproducts', request)),
  getRacksAndCoolersData: (request: StoreQuery, config: CallConfig) =>
    client.get<ServerList<DisplayTarget>>(config, getStorePath('racksandcoolers', request)),
  /** Loads targets of all kinds in one response. */
  perfectStoreBFf(targetTypes: readonly string[], config: CallConfig) {
    const query = targetTypes.map((type) => encodedQueryString({ targetType: type })).join('&');
    return client.get<PerfectStoreResponse>(
      markForBff(config, 'products-b2b-bff'),
      path`perfectstore/${config.STOREID}?` + query,
    );
  },
  submitExecutionData: (
    update: { executionId: string | number; status: string },
    config: CallConfig,
  ) => client.post<unknown, typeof update>(config, 'perfectstore/executionUpdateStatus', update),
  uploadStoreExecutionImage: (upload: ExecutionUpload, config: CallConfig) =>
    client.post<{ success?: UploadedImage }, ExecutionUpload>(config, photoPath, upload),
  deleteStoreExecutionImage: (
    photo: { executionId: string | number; imageId: string },
    config: CallConfig,
  ) =>
    client.del<{ success?: { isImageUploaded: boolean } }, typeof photo>(config, photoPath, {
      data: photo,
    }),
  updateStoreExecutionRedirectionFlag: (
    update: { storeExecutionTargetId: string | number; isRedirectToGuideline: boolean },
    config: CallConfig,
  ) =>
    client.put<unknown, typeof update>(
      config,
      'perfectstore/updateExecutionRedirectionFlag',
      update,
    ),
  getStoreExecutionTarget: (request: StoreQuery, config: CallConfig) =>
    client.get<ServerList<StoreExecutionTargetRecord>>(
      config,
      getStorePath('storeexecution', request),
    ),
  /** Loads the store's targets, each with the products that count for it. */
  targetStoreBFF: (query: { targetType: string }, config: CallConfig) =>
    client.get<{ targets?: AssociatedTarget[] }>(
      markForBff(config, 'products-b2b-bff'),
      path`perfectstore/merged/${config.STOREID}` + jsonToQueryString(query),
    ),
  storeExecutionUpdateNotification: (completion: ReadCompletion, config: CallConfig) =>
    client.put<unknown, ReadCompletion>(
      config,
      'perfectstore/executionUpdateNotifyUser',
      completion,
    ),
  getGamesListData: (config: CallConfig) => client.get<{ data?: ServerGame[] }>(config, 'game'),
  /** Turns the wheel, which spends one of today's tries. */
  getGameWOFSpinResult: ({ id }: { id: GameId }, config: CallConfig) =>
    client.get<SpinResult>(config, path`games/spin/${id}`),
  submitGameScore: ({ id, score }: { id: GameId; score: unknown }, config: CallConfig) =>
    client.post<{ AvailableDailyLimit?: number }, { score: unknown }>(
      config,
      path`games/score/${id}/${config.STOREID}`,
      { score },
    ),
  submitQuizPoint: ({ id, isCorrect }: { id: GameId; isCorrect: boolean }, config: CallConfig) =>
    client.post<{ success?: boolean }, { isCorrect: boolean }>(config, path`games/quiz/${id}`, {
      isCorrect,
    }),
  getGameLeaderBoardData: (request: RewardsRoute & { gameId: GameId }, config: CallConfig) =>
    client.get<LeaderBoard>(
      ...chooseRoute(
        request,
        config,
        path`rewards/games/${request.gameId}`,
        path`games/leaderboard/${request.gameId}`,
      ),
    ),
};

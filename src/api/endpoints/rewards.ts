import type { SalesTarget } from '#/types/activities';
import type { LocalisedText, NumericText, RecordId } from '#/types/common';
import type { PointsEntry } from '#/types/rewards';
import type { PointsSummary } from '#/types/stores';
import { encodedQueryString, encodedQueryStringNonArray } from '#/utils/urls';
import type { CallConfig } from '../api-config';
import { client, updateHeadersWithBFFConfig } from '../client';
import { path } from './path';
import { chooseRoute, type RewardsRoute } from './routes';

export interface RewardEntry {
  id: number;
  productId?: RecordId;
  rewardCode?: string;
  rewardId?: RecordId;
  rewardType?: string;
  title?: LocalisedText;
  shortDescription?: LocalisedText;
  longDescription?: LocalisedText;
  mainCategory?: LocalisedText;
  subCategory?: LocalisedText;
  detail?: Partial<Record<'size' | 'dimensions' | 'weight' | 'color' | 'package', LocalisedText>>;
  thumbnailImage?: string | string[];
  additionalImages?: string[];
  tags?: string[];
  points?: number;
  value?: number;
  inStock?: boolean;
  taxRate?: number;
  showOnHomePage?: boolean;
  price?: number;
  isDepositProduct?: boolean;
  expirationDate?: string;
  isLoyalty?: boolean;
  isEngagement?: boolean;
  // The following fields belong to offers.
  isCouponBasedLoyaltyReward?: boolean;
  loyaltyUrl?: string;
  loyaltyCoupon?: string;
  inventory?: number;
  quota?: number;
  isUnlimitedInventory?: boolean;
}

export interface RewardCatalogue {
  items?: RewardEntry[];
  /** Names of the reward types that the store can choose from. */
  rewardType?: string[];
  rewardTypeCount?: number;
  PointsPerCurrencyUnit?: number;
  maxRedeemableCurrency?: number;
  /** Limit for redeeming, in percent; null and 0 mean no limit. */
  maxRedeemableRewardPercent?: number | null;
  unusedTrevalovouchers?: number;
  // The following fields belong to bonus rewards.
  /** Above 0 if the user has to be told about an earned bonus. */
  alertDisplayCount?: number;
  orderCount?: number;
  orderLimit?: number;
  /** Orders of products that were placed in the app; their order type is "ZOR". */
  zorOrderCount?: number;
}

export interface PointsBalance {
  points?: number;
  pointsSummary?: PointsSummary;
}

export interface PointsHistory {
  data?: PointsEntry[];
  /** Number of entries on all pages. */
  total?: number;
}

export interface PointsTransfer {
  fromAccountId: string;
  toAccountId: string;
  points: string | number;
  identifier: string;
  tags: string;
  metadata: string;
  activitySlug?: string;
  useRewardsBFF?: boolean;
}

export interface PointsTransferResult {
  success?: boolean;
  fromAccountPoints?: number;
  toAccountPoints?: number;
}

export interface LocationOption {
  id: RecordId;
  name?: string;
}

/** A tier of the loyalty programme. */
export interface TierRecord {
  /** Hexadecimal, with or without "#". */
  color?: string;
  languages?: Record<
    string,
    {
      tierName?: string;
      tierDescription?: string;
      /** The image is a JPEG in Base64. */
      banner?: { description?: string; imageObject?: { data?: string } };
    }
  >;
  /** Points multipliers by type of activity. */
  activities?: { slug: string; multiplier?: NumericText | null }[];
}

export interface JoinResult {
  salesTargetId?: RecordId;
  optedIn?: boolean;
}

export interface RewardQuery extends RewardsRoute {
  rewardType?: string;
  order?: string;
  onlyInStock?: boolean;
  /** Only sent for bonus rewards, whose response then has `alertDisplayCount`. */
  showAlert?: boolean;
}

export interface OfferQuery {
  rewardType: string;
  /** True to load only offers with a code, false for only those without. */
  code?: boolean | string;
  plainText?: boolean;
}

/** Request for the points history. Further pages have another offset. */
export interface PointsBreakdownRequest {
  /** One type of entries, or several. */
  type?: string | string[];
  offset?: number;
  order?: string;
  limit?: number;
  /** A day, or a whole month. */
  date?: string;
  endDate?: string;
}

interface StoreRequest extends RewardsRoute {
  storeId: string;
}

export const RewardAPI = {
  getRewards(request: RewardQuery, config: CallConfig) {
    const query = encodedQueryString(request);
    const route = chooseRoute(request, config, `rewards/balance?${query}`, `rewards?${query}`);
    return client.get<RewardCatalogue>(...route);
  },
  getLoyaltyRewards: (request: OfferQuery, config: CallConfig) =>
    client.get<RewardCatalogue>(config, `rewards?${encodedQueryString(request)}`),
  /** Reports that the user has opened an offer. */
  captureClick(request: RewardsRoute & { rewardId?: RecordId }, config: CallConfig) {
    const query = encodedQueryString(request);
    const [target, address] = chooseRoute(
      request,
      config,
      `rewards/capture/click?${query}`,
      `capture/click/reward?${query}`,
    );
    return client.get<unknown>(target, address);
  },
  getPoints(request: StoreRequest, config: CallConfig) {
    const points = path`points/${request.storeId}`;
    return client.get<PointsBalance>(...chooseRoute(request, config, `rewards/${points}`, points));
  },
  transferPoints(transfer: PointsTransfer, config: CallConfig) {
    const { useRewardsBFF, activitySlug, ...mainTransfer } = transfer;
    return client.post<PointsTransferResult, PointsTransfer>(
      ...chooseRoute(transfer, config, 'rewards/points/transfer', 'points/transfer'),
      useRewardsBFF ? transfer : mainTransfer,
    );
  },
  getPointsBreakdown(
    request: StoreRequest & { args?: PointsBreakdownRequest },
    config: CallConfig,
  ) {
    const { storeId, args = {} } = request;
    return client.get<PointsHistory>(
      ...chooseRoute(
        request,
        config,
        path`rewards/users/activities/${storeId}?` + encodedQueryStringNonArray(args),
        path`activity/history/${storeId}?` + encodedQueryString(args),
      ),
    );
  },
  /** Loads the network operators of phones that can get a reward. */
  getAllVendorOptions: (config: CallConfig) =>
    client.get<{ vendorId: RecordId; name: string }[]>(config, 'vendorList'),
  /** Loads the provinces of a city, or the districts of a province. */
  getLocations: (request: { city?: RecordId; province?: RecordId }, config: CallConfig) =>
    client.get<Partial<Record<'city' | 'province' | 'district', LocationOption[]>>>(
      config,
      `locations?${encodedQueryString(request)}`,
    ),
  /** Not used by the app. */
  getTier: ({ storeId }: { storeId: string }, config: CallConfig) =>
    client.get<TierRecord>(
      updateHeadersWithBFFConfig(config),
      path`rewards/tier/store-details?storeId=${storeId}`,
    ),
};

export const TargetAPI = {
  getTargets(config: CallConfig, request: StoreRequest) {
    const targets = path`targets/${request.storeId}?plainText=true`;
    return client.get<{ data?: SalesTarget[] }>(
      ...chooseRoute(request, config, `rewards/${targets}`, targets),
    );
  },
  setJoinCampaign(config: CallConfig, request: StoreRequest & { targetId: RecordId }) {
    const target = path`targets/${request.storeId}/${request.targetId}`;
    return client.post<JoinResult>(...chooseRoute(request, config, `rewards/${target}`, target));
  },
};

export const TierAPI = {
  getTiers: (config: CallConfig, { storeId, country }: { storeId: string; country: string }) =>
    client.get<TierRecord>(
      updateHeadersWithBFFConfig(config),
      `rewards/tier/store-details?${encodedQueryString({ storeId, country })}`,
    ),
};

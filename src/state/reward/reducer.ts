import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { isStoreChoice, keepForStore } from '../product/new-store';
import type { TierRecord } from '../tier/reducer';
import { logoutUserSuccess } from '../user/actions';

/** A reward as the server's catalogue has it. */
export interface ServerReward {
  id: string | number;
  [field: string]: unknown;
}

/** An offer of a partner: a code, or a page of theirs. */
export interface LoyaltyOffer extends ServerReward {
  isCouponBasedLoyaltyReward?: boolean;
  loyaltyUrl?: string;
  loyaltyCoupon?: string;
}

/** Rewards on top of the catalogue, and how often the store is told of them. */
export interface BonusRewards {
  items?: ServerReward[];
  alertDisplayCount?: number;
  orderCount?: number;
  orderLimit?: number;
  zorOrderCount?: number;
}

export interface PointsBreakdownItem {
  [field: string]: unknown;
}

interface PointsPage {
  data: PointsBreakdownItem[];
  total?: number;
}

interface Catalogue {
  rewardTypes: string[];
  rewardTypeCount: number;
  /** Points for one unit of the currency. */
  pointsPerCurrencyUnit?: number;
  maxRedeemableCurrency?: number;
  maxRedeemableRewardPercent?: number | null;
  unusedTrevalovouchers?: number;
}

export interface RewardState extends Catalogue {
  storeId?: string;
  rewards: ServerReward[];
  bonusRewards?: BonusRewards;
  loyaltyRewards: LoyaltyOffer[];
  /** An empty list when the store has none. */
  tier?: TierRecord | [];
  pointsBreakdown: PointsBreakdownItem[];
  totalPointsBreakDown: number;
  /** Whether the bag is open. */
  visibleBottomSheet: boolean;
  wrongCode: boolean;
  showLockedErrorModal: boolean;
}

const initialState: RewardState = {
  rewards: [],
  rewardTypes: [],
  rewardTypeCount: 0,
  loyaltyRewards: [],
  pointsBreakdown: [],
  totalPointsBreakDown: 0,
  visibleBottomSheet: false,
  wrongCode: false,
  showLockedErrorModal: false,
};

const slice = createSlice({
  name: 'reward',
  initialState,
  reducers: {
    rewardsSuccess(
      state,
      {
        payload: { rewardsData, ...rest },
      }: PayloadAction<Catalogue & { rewardsData: ServerReward[] }>,
    ) {
      Object.assign(state, rest, { rewards: rewardsData });
    },
    rewardsBonusDataSuccess(state, { payload }: PayloadAction<{ bonusRewards: BonusRewards }>) {
      state.bonusRewards = payload.bonusRewards;
    },
    rewardsBonusDataReset(state) {
      state.bonusRewards = undefined;
    },
    tierSuccess(state, { payload }: PayloadAction<TierRecord | []>) {
      state.tier = payload;
    },
    initialPointsBreakdownSuccess(state, { payload }: PayloadAction<PointsPage>) {
      state.pointsBreakdown = payload.data;
      state.totalPointsBreakDown = payload.total ?? 0;
    },
    pointsBreakdownSuccess(state, { payload }: PayloadAction<PointsPage>) {
      state.pointsBreakdown.push(...payload.data);
      state.totalPointsBreakDown = payload.total ?? 0;
    },
    pointsBreakdownCountReset(state) {
      state.totalPointsBreakDown = 0;
    },
    pointsBreakdownReset(state) {
      state.pointsBreakdown = [];
      state.totalPointsBreakDown = 0;
    },
    pointsBreakdownSort(state, { payload }: PayloadAction<PointsBreakdownItem[]>) {
      state.pointsBreakdown = payload;
    },
    toggleBottomSheetModal(state) {
      state.visibleBottomSheet = !state.visibleBottomSheet;
    },
    loyaltyRewardsSuccess(state, { payload }: PayloadAction<LoyaltyOffer[]>) {
      state.loyaltyRewards = payload;
    },
    updateLoyaltyCouponSuccess(
      { loyaltyRewards },
      { payload }: PayloadAction<{ loyaltyId: LoyaltyOffer['id']; voucherCode: string }>,
    ) {
      const offer = loyaltyRewards.find(({ id }) => id === payload.loyaltyId);
      if (offer) offer.loyaltyCoupon = payload.voucherCode;
    },
    codeVerifyWrongCode(state) {
      state.wrongCode = true;
    },
    codeVerifyLocked(state) {
      state.showLockedErrorModal = true;
    },
    codeResetError(state) {
      state.wrongCode = false;
      state.showLockedErrorModal = false;
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(logoutUserSuccess, () => initialState)
      // The catalogue stays until its screen loads the new store's.
      .addMatcher(isStoreChoice, (state, action) =>
        keepForStore(state, action, { ...state, tier: undefined, bonusRewards: undefined }),
      ),
});

export const {
  rewardsSuccess,
  rewardsBonusDataSuccess,
  rewardsBonusDataReset,
  tierSuccess,
  initialPointsBreakdownSuccess,
  pointsBreakdownSuccess,
  pointsBreakdownCountReset,
  pointsBreakdownReset,
  pointsBreakdownSort,
  toggleBottomSheetModal,
  loyaltyRewardsSuccess,
  updateLoyaltyCouponSuccess,
  codeVerifyWrongCode,
  codeVerifyLocked,
  codeResetError,
} = slice.actions;
export default slice.reducer;

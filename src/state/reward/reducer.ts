import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type {
  PointsEntry,
  PointsHistory,
  RewardCatalogue,
  RewardEntry,
} from '#/api/endpoints/rewards';
import { forgetWithStore } from '../new-store';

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
  rewards: RewardEntry[];
  /** Rewards on top of the catalogue, and how often the store is told of them. */
  bonusRewards?: RewardCatalogue;
  /** Offers of partners: a code, or a page of theirs. */
  loyaltyRewards: RewardEntry[];
  /** An empty list when the store has none. */
  pointsBreakdown: PointsEntry[];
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
      }: PayloadAction<Catalogue & { rewardsData: RewardEntry[] }>,
    ) {
      Object.assign(state, rest, { rewards: rewardsData });
    },
    rewardsBonusDataSuccess(state, { payload }: PayloadAction<{ bonusRewards: RewardCatalogue }>) {
      state.bonusRewards = payload.bonusRewards;
    },
    rewardsBonusDataReset(state) {
      state.bonusRewards = undefined;
    },
    initialPointsBreakdownSuccess(state, { payload }: PayloadAction<PointsHistory>) {
      state.pointsBreakdown = payload.data ?? [];
      state.totalPointsBreakDown = payload.total ?? 0;
    },
    pointsBreakdownSuccess(state, { payload }: PayloadAction<PointsHistory>) {
      state.pointsBreakdown.push(...(payload.data ?? []));
      state.totalPointsBreakDown = payload.total ?? 0;
    },
    pointsBreakdownCountReset(state) {
      state.totalPointsBreakDown = 0;
    },
    pointsBreakdownReset(state) {
      state.pointsBreakdown = [];
      state.totalPointsBreakDown = 0;
    },
    pointsBreakdownSort(state, { payload }: PayloadAction<PointsEntry[]>) {
      state.pointsBreakdown = payload;
    },
    toggleBottomSheetModal(state) {
      state.visibleBottomSheet = !state.visibleBottomSheet;
    },
    loyaltyRewardsSuccess(state, { payload }: PayloadAction<RewardEntry[]>) {
      state.loyaltyRewards = payload;
    },
    updateLoyaltyCouponSuccess(
      { loyaltyRewards },
      { payload }: PayloadAction<{ loyaltyId: RewardEntry['id']; voucherCode: string }>,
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
  extraReducers: forgetWithStore(initialState),
});

export const {
  rewardsSuccess,
  rewardsBonusDataSuccess,
  rewardsBonusDataReset,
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

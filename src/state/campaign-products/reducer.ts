import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { CatalogueProductRecord } from '#/domain/pricing/types';

/** The products that count towards the campaign which the user has opened. */
export interface CampaignProductsState {
  loading: boolean;
  campaignProductList?: CatalogueProductRecord[];
}

const initialState: CampaignProductsState = { loading: false, campaignProductList: [] };

const slice = createSlice({
  name: 'campaignProducts',
  initialState,
  reducers: {
    campaignTargetProductsSuccess: (
      _state,
      { payload }: PayloadAction<CatalogueProductRecord[] | undefined>,
    ) => ({ loading: false, campaignProductList: payload }),
    campaignTargetProductsClear: () => initialState,
  },
});

export const { campaignTargetProductsSuccess, campaignTargetProductsClear } = slice.actions;
export default slice.reducer;

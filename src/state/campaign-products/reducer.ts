import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { CatalogueProductRecord } from '#/types/products';
import { forgetWithStore } from '../store-change';

/** The products that count towards the campaign that the user has opened. */
export interface CampaignProductsState {
  storeId?: string;
  loading: boolean;
  campaignProductList?: CatalogueProductRecord[];
}

const initialState: CampaignProductsState = { loading: false, campaignProductList: [] };

const slice = createSlice({
  name: 'campaignProducts',
  initialState,
  reducers: {
    campaignTargetProductsSuccess: (
      { storeId },
      { payload }: PayloadAction<CatalogueProductRecord[] | undefined>,
    ) => ({ loading: false, campaignProductList: payload, storeId }),
    campaignTargetProductsClear: ({ storeId }) => ({ ...initialState, storeId }),
  },
  extraReducers: forgetWithStore(initialState),
});

export const { campaignTargetProductsSuccess, campaignTargetProductsClear } = slice.actions;
export default slice.reducer;

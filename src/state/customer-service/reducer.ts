import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { IssueType, SupportTicket, TicketRating } from '#/api/endpoints/support';
import { forgetWithStore } from '../store-change';

/** A provider that a ticket can be about. */
export interface BusinessUnitOption {
  /** Id of the provider, as `value` is too. */
  key: string;
  value: string;
  label: string;
}

export interface CustomerServiceState {
  storeId?: string;
  ratings: TicketRating[];
  /** Id that the support service has assigned to a newly registered store. */
  IDPV: string | null;
  /** A closed ticket that the user is to rate. */
  pendingTicketId: string | number | null;
  /** The store's tickets, open and closed; undefined until they are loaded. */
  customerSupportData?: SupportTicket[];
  haveTicketsFailed: boolean;
  issueTypes: IssueType[];
  businessUnits: BusinessUnitOption[];
}

const initialState: CustomerServiceState = {
  ratings: [],
  IDPV: null,
  pendingTicketId: null,
  haveTicketsFailed: false,
  issueTypes: [],
  businessUnits: [],
};

const slice = createSlice({
  name: 'customerService',
  initialState,
  reducers: {
    getRatingsSuccess(state, { payload }: PayloadAction<TicketRating[]>) {
      state.ratings = payload;
    },
    generateIDPVSuccess(state, { payload }: PayloadAction<{ registrationId: string | null }>) {
      state.IDPV = payload.registrationId;
    },
    hasPendingFeedback(
      state,
      { payload }: PayloadAction<Pick<CustomerServiceState, 'pendingTicketId'>>,
    ) {
      state.pendingTicketId = payload.pendingTicketId;
    },
    invalidatePendingTicket(state) {
      state.pendingTicketId = null;
    },
    customerSupportLoadingSuccess(state, { payload }: PayloadAction<SupportTicket[]>) {
      state.haveTicketsFailed = false;
      // Tickets are closed, never deleted, so an empty response removes none.
      if (payload.length > 0 || !state.customerSupportData) state.customerSupportData = payload;
    },
    customerSupportLoadingFailed(state) {
      state.haveTicketsFailed = true;
    },
    getIssueTypesSuccess(state, { payload }: PayloadAction<IssueType[]>) {
      state.issueTypes = payload;
    },
    getBusinessUnitsSuccess(state, { payload }: PayloadAction<BusinessUnitOption[]>) {
      state.businessUnits = payload;
    },
  },
  extraReducers: forgetWithStore(initialState),
});

export const {
  getRatingsSuccess,
  generateIDPVSuccess,
  hasPendingFeedback,
  invalidatePendingTicket,
  customerSupportLoadingSuccess,
  customerSupportLoadingFailed,
  getIssueTypesSuccess,
  getBusinessUnitsSuccess,
} = slice.actions;
export default slice.reducer;

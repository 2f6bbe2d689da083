import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { LocalisedText } from '../global/types';
import { isStoreKnown, keepForStore } from '../new-store';
import { logoutUserSuccess } from '../user/actions';

export interface SupportTicketRecord {
  ticketId: string | number;
  status?: string;
  /** The id of a reason; its issue type names the ticket. */
  reason?: string | number;
  description?: string;
  createdDate?: string;
  closeDate?: string;
  additionalInfo?: { IdEmpresa?: string; Empresa?: string; SubClase?: string };
}

export interface IssueTypeRecord {
  issueName: string;
  locale?: string;
  reasons?: { reasonId: string | number; reasonName?: string }[];
}

export interface SupportRatingRecord {
  ratingId: string | number;
  ratingValue: string | number;
  ratingText: LocalisedText;
  applicationId: string | number;
}

/** A provider that a ticket can be about. */
export interface BusinessUnitOption {
  key: string;
  value: string;
  label: string;
}

interface IssueTypesAnswer {
  data?: { issueTypes?: IssueTypeRecord[] };
}

interface BusinessUnitsAnswer {
  catalogoBUResult?: { value?: { keyValueOfintstring?: { key: number; value: string }[] } };
}

export interface CustomerServiceState {
  storeId?: string;
  ratings: SupportRatingRecord[];
  /** The id that the support service has given a newly registered store. */
  IDPV: string | null;
  /** A closed ticket that the user is to rate. */
  pendingTicketId: string | number | null;
  customerSupportData: SupportTicketRecord[];
  issueTypes: IssueTypeRecord[];
  businessUnits: BusinessUnitOption[];
  /** Asks the list of active tickets to load again. */
  refreshTickets: boolean;
}

const initialState: CustomerServiceState = {
  ratings: [],
  IDPV: null,
  pendingTicketId: null,
  customerSupportData: [],
  issueTypes: [],
  businessUnits: [],
  refreshTickets: false,
};

const englishKeywords = ['order', 'rep', 'representative', 'sales'];
const spanishKeywords = ['pedido', 'vendedor', 'faltante'];

/** The app offers only what has to do with orders and their representatives. */
function isOffered({ issueName, locale }: IssueTypeRecord): boolean {
  const keywords = locale === 'en' ? englishKeywords : spanishKeywords;
  return keywords.some((keyword) => issueName.toLowerCase().includes(keyword));
}

const slice = createSlice({
  name: 'customerService',
  initialState,
  reducers: {
    getRatingsSuccess(state, { payload }: PayloadAction<{ data: SupportRatingRecord[] }>) {
      state.ratings = payload.data.map(({ ratingId, ratingValue, ratingText, applicationId }) => ({
        ratingId,
        ratingValue,
        ratingText,
        applicationId,
      }));
    },
    getRatingsError(state) {
      state.ratings = [];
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
    customerSupportLoadingSuccess(state, { payload }: PayloadAction<SupportTicketRecord[]>) {
      state.customerSupportData = payload;
    },
    customerSupportLoadingFailed(state) {
      state.customerSupportData = [];
    },
    getIssueTypesSuccess(state, { payload }: PayloadAction<IssueTypesAnswer>) {
      state.issueTypes = payload.data?.issueTypes?.filter(isOffered) ?? [];
    },
    getIssueTypesError(state) {
      state.issueTypes = [];
    },
    setRefreshTickets(state, { payload }: PayloadAction<boolean>) {
      state.refreshTickets = payload;
    },
    getBusinessUnitsSuccess(state, { payload }: PayloadAction<BusinessUnitsAnswer>) {
      const units = payload.catalogoBUResult?.value?.keyValueOfintstring ?? [];
      state.businessUnits = units.map(({ key, value }) => ({
        key: String(key),
        value: String(key),
        label: value,
      }));
    },
    getBusinessUnitsError(state) {
      state.businessUnits = [];
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(logoutUserSuccess, () => initialState)
      .addMatcher(isStoreKnown, (state, action) => keepForStore(state, action, initialState)),
});

export const {
  getRatingsSuccess,
  getRatingsError,
  generateIDPVSuccess,
  hasPendingFeedback,
  invalidatePendingTicket,
  customerSupportLoadingSuccess,
  customerSupportLoadingFailed,
  getIssueTypesSuccess,
  getIssueTypesError,
  setRefreshTickets,
  getBusinessUnitsSuccess,
  getBusinessUnitsError,
} = slice.actions;
/** The user has rated the ticket. */
export const postFeedbackUserAck = slice.actions.invalidatePendingTicket;
export default slice.reducer;

import type { AccountRecord } from '#/types/account';
import type { PointsSummary, StoreRecord } from '#/types/stores';

/** The input from the first step of a registration. */
export interface RegistrationData {
  taxId?: string;
  erpId?: string;
  erpID?: string;
  invoiceNumber?: string;
}

/** The signed-in user and their data. Saved, so it must not contain secrets. */
export interface UserState {
  loginstatus?: boolean;
  userDetail?: AccountRecord;
  userMobile?: string;
  currentCurrency?: string;
  userRewardPoints?: number;
  pointsSummary?: PointsSummary;
  welcomePointsEarned?: number;
  newCustomerWelcomeSegmentFlag?: boolean;
  loginPointsEarned?: number;
  loginPointsEarnedFlag?: boolean;
  isLoginPopUpExecuted?: boolean;
  isWelcomeDiscountFlowExecuted?: boolean;
  userImageUrl?: string;
  paymentTypes?: string[];
  onStatusHold?: boolean;
  accountApiDataFetchedDate?: string;
  accountApiVersion?: string | number;
  userRegistrationData?: RegistrationData;
  storeDetail?: StoreRecord[];
  loading?: boolean;
}

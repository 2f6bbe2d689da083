import type { RegistrationData } from '#/api/endpoints/auth';
import type { AccountRecord } from '#/types/account';
import type { PointsSummary, StoreRecord } from '#/types/stores';

/** The signed-in user and their data. Saved, so it must not contain secrets. */
export interface UserState {
  loginstatus?: boolean;
  userDetail?: AccountRecord;
  userMobile?: string;
  currentCurrency?: string;
  /** Balance of the current store. */
  userRewardPoints?: number;
  pointsSummary?: PointsSummary;
  welcomePointsEarned?: number;
  /** True when the welcome pages for new customers are shown. */
  newCustomerWelcomeSegmentFlag?: boolean;
  /** Points for the last sign-in. */
  loginPointsEarned?: number;
  /** True when the last sign-in has earned points. */
  loginPointsEarnedFlag?: boolean;
  /** True when the user has closed the pop-up about the welcome discount. */
  isLoginPopUpExecuted?: boolean;
  /** Not used by the app. */
  isWelcomeDiscountFlowExecuted?: boolean;
  userImageUrl?: string;
  paymentTypes?: string[];
  /** Not used by the app. */
  onStatusHold?: boolean;
  /** Not used by the app. */
  accountApiDataFetchedDate?: string;
  accountApiVersion?: string | number;
  userRegistrationData?: RegistrationData;
  /** The stores found for a new user during the registration. */
  storeDetail?: StoreRecord[];
  loading?: boolean;
}

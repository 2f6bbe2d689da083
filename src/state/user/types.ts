import type { PointsSummary, StoreAddress, StoreRecord } from '../store/types';

export interface AcceptedDocument {
  contentId: string;
  /** Undefined for a confirmation without a text. */
  version_number?: string | number;
  deviceSerial?: string;
  ipAddress?: string;
  date?: string;
  time?: string;
  termCondAccepted?: boolean;
}

/** A delivery address for reward orders. Position 0 is the preferred one. */
export interface CustomAddress extends StoreAddress {
  position: number;
  type?: string;
  isdefault?: boolean;
  name?: string;
  postalCode?: string;
  taxAreaCode?: string;
  phoneNumber?: string;
  socialId?: string;
}

export interface Consent {
  pushNotification?: boolean;
  emailNotification?: boolean;
  smsNotification?: boolean;
  callNotification?: boolean;
}

export interface CustomerRecord {
  id?: string;
  userId?: string;
  firstName?: string;
  lastName?: string;
  secondLastName?: string;
  email?: string;
  phone?: string;
  signInOption?: string;
  profileImgUrl?: string;
  alternateNumber?: string;
  /** The user's stores; exactly one of them is the default. */
  contact?: StoreRecord[];
  termsAccepted?: AcceptedDocument[];
  consent?: Consent;
  preferences?: {
    smsPermission?: boolean;
    emailPermission?: boolean;
    /** Items separated by ";". */
    pushNotificationPermission?: string;
  };
  showOnBoardingScreen?: boolean;
  shouldSendNotificationReminder?: boolean;
  customAddresses?: CustomAddress[];
}

/** The account as the main API returns it, stored whole. */
export interface AccountRecord {
  currency?: string;
  metadata?: { paymentType?: string };
  customers?: CustomerRecord;
}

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

/** Features that a store may use. A missing flag, or a missing map, counts as true. */
export interface StoreAccessMap {
  all_products?: boolean;
  rewards_catalogue?: boolean;
  offers?: boolean;
  promotions?: boolean;
  easy_order?: boolean;
  favorites?: boolean;
  games?: boolean;
  sell_more?: boolean;
  surveys?: boolean;
  videos?: boolean;
  targets?: boolean;
  login_points?: boolean;
}

export interface PointsSummary {
  loyalty?: number;
  engagement?: number;
}

export interface StoreAddress {
  addressLine1?: string;
  addressLine2?: string;
  buildingNumber?: string;
  province?: string;
  district?: string;
  state?: string;
  city?: string;
  country?: string;
}

export interface StoreLocation {
  locationId?: string;
  locationType?: string;
  accountCode?: string;
}

export interface RelatedStore {
  typeCode?: string;
  erpId?: string;
  gtmuId?: string;
}

/** A store of the signed-in user, as in the account, with fields that the store actions add. */
export interface StoreRecord {
  storeId: string;
  default?: boolean;
  /** Displayed name: the nickname, if the user has set one. */
  name?: string;
  storeName?: string;
  nickName?: string;
  image?: string | null;
  permissions?: string;
  userCategoryType?: string;
  /** True for an away-from-home customer, whose permissions the account actions may rewrite. */
  afhStore?: boolean | string;
  afhCustomerType?: string;
  relatedStore?: RelatedStore[];
  accessList?: (StoreAccessMap | null)[];
  points?: number;
  pointsSummary?: PointsSummary;
  welcomePointsEarned?: number;
  onHold?: boolean;
  newCustomerWelcomeSegmentFlag?: boolean;
  taxId?: string;
  enrolledJiraStatus?: string | null;
  issueLink?: string | null;
  mobile?: string;
  addresses?: StoreAddress;
  postalCode?: string;
  companyName?: string;
  location?: StoreLocation[];
  deliveryLocation?: unknown[];
  routeType?: string;
  gtmuId?: string;
  salesOrg?: string;
  businessModelType?: string;
  businessModelCode?: string;
  paymentsTermCode?: string;
  Days?: number;
  paymentMethodCodeTitle?: Record<string, string>;
  lastOrderPaymentMethod?: string;
  /** Minimum amounts (MOA) and minimum units (MOUn) of an order, by warehouse. */
  internalMOA?: number;
  externalMOA?: number;
  internalMOUn?: number;
  externalMOUn?: number;
  salesBlockStatus?: boolean;
  creditBlock?: string;
  showCredit?: boolean;
  orderProgressStatus?: boolean;
  decreaseToCashAllowed?: boolean;
  returnAllowed?: boolean;
  surveyCompleted?: boolean;
  videoBannerURL?: string;
  /**
   * Set only while the store becomes the current one: the user's balance is then taken from
   * `points`.
   */
  fetchPointsFromAccount?: boolean;
}

export interface StorePoints {
  storeId: string;
  rewardPoints?: number;
}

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
  /** Id of the maker's market unit. */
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
  /** One of `permissions`: whether the store earns points, orders, or both. */
  permissions?: string;
  /** The types of products that the store buys, such as "beverages_snacks". */
  userCategoryType?: string;
  /** Set for an away-from-home customer; may name the types of products like `userCategoryType`. */
  afhStore?: boolean | string;
  /** The permissions of an away-from-home customer. */
  afhCustomerType?: string;
  /**
   * The customers who pay for the store or receive its goods; `typeCode` is one of `BillingKeys`.
   */
  relatedStore?: RelatedStore[];
  /** Only the first map counts. */
  accessList?: (StoreAccessMap | null)[];
  points?: number;
  pointsSummary?: PointsSummary;
  welcomePointsEarned?: number;
  /** Not used by the app. */
  onHold?: boolean;
  /** True for a store that gets the introduction for new customers. */
  newCustomerWelcomeSegmentFlag?: boolean;
  taxId?: string;
  /** Status of the check of the store's documents, from `JiraStatus`. */
  enrolledJiraStatus?: string | null;
  /** Address of the ticket for that check. */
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
  /** Number of days in which the store pays for an order. */
  Days?: number;
  paymentMethodCodeTitle?: Record<string, string>;
  lastOrderPaymentMethod?: string;
  /** Minimum amounts (MOA) and minimum units (MOUn) of an order, by warehouse. */
  internalMOA?: number;
  externalMOA?: number;
  internalMOUn?: number;
  externalMOUn?: number;
  salesBlockStatus?: boolean;
  /** "yes" when the store can't buy on credit; only some countries use it. */
  creditBlock?: string;
  /** True when the store may see that its credit is blocked. */
  showCredit?: boolean;
  /** False when the store can't order. */
  orderProgressStatus?: boolean;
  /** True when a store without credit may pay in cash instead. */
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

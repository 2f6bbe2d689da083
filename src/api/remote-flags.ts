import type { ComponentType } from 'react';
import {
  API_VERSION,
  AppEnvironment,
  DESIGN_VERSIONS,
  type DesignVersion,
  type FeatureKey,
  growthBookFeatureFlags as keys,
} from '#/constants';
import { getDeviceId } from '#/platform/device';
import { createFlagClient, type FlagClient } from '#/platform/feature-flags';
import { environment } from './environment';

/** The names of remote flags in the code, with their keys in the flag service. */
const flagKeys = {
  isNewDesignEnabled: keys.ENABLE_NEW_DESIGN,
  /** Mexico's own version of the new design. */
  isNewDesignEnabledMexico: keys.MEXICO_ENABLE_NEW_DESIGN,
  /** The catalogue comes from the BFF, and its promotions with it. */
  isBffProductsEnabled: keys.EnableProductsBff,
  useRewardsBFF: keys.ENABLE_REWARDS_BFF,
  orderHistoryBFF: keys.ORDER_HISTORY_BFF,
  enableSellMoreBFF: keys.ENABLE_SELL_MORE_BFF,
  /** The tasks of `enableSellMoreBFF` are on Home and among the targets, too. */
  enableSellMoreBFFHomepage: keys.ENABLE_SELL_MORE_BFF_HOMEPAGE,
  rewardOrderBFFEnabled: keys.REWARD_ORDER_BFF_ENABLED,
  /** Notifications come from the BFF's "cct-service" and not from the main API. */
  isCCTNotificationEnabled: keys.BFF_CCT_NOTIFICATION,
  enableAccountBff: keys.ENABLE_ACCOUNT_BFF,
  enableContentBff: keys.ENABLE_CONTENT_BFF,
  /** The server saves the cart of each route type. `isCartPersistEnable` is the same flag. */
  isBffMultipleCartPersist: keys.BFF_MULTIPLE_CART_PERSIST,
  isCartPersistEnable: keys.BFF_MULTIPLE_CART_PERSIST,
  /** The server neither saves nor checks carts, whatever `isBffMultipleCartPersist` says. */
  disablePersistCartAPI: keys.DISABLE_MULTIPLE_CART_PERSIST_APIS,
  /** Smart orders, made from photos of the racks, in place of suggested orders (SO). */
  isSOLLMEnabled: keys.ENABLE_SO_LLM,
  /** The loyalty programme has steps (tiers), which may multiply points. */
  isVelmiraEnabled: keys.ENABLE_VELMIRA,
  /** Each category of products has a credit of its own. */
  CreditManagementCreditLimit: keys.BFF_CREDIT_MANAGEMENT_CREDIT_LIMIT,
  /** The store's credit is loaded, and limits its orders. */
  isCreditManagementEnabled: keys.CREDIT_MANAGEMENT,
  /** The same as `isCreditManagementEnabled`, with the credit from the BFF. */
  isBFFCreditManagementEnabled: keys.BFF_CREDIT_MANAGEMENT,
  /** The same flag as `isBFFCreditManagementEnabled`. */
  isBffCreditManagementEnabled: keys.BFF_CREDIT_MANAGEMENT,
  /** Pop-ups tell the user about a blocked or overdue credit. */
  isCreditManagementWarningMessageEnabled: keys.CREDIT_MANAGEMENT_WARNING_MESSAGE,
  /** Delivery dates come from version 1 of the BFF, whatever the next flag says. */
  isBFFDeliveryEstimateEnabled: keys.DELIVERY_ESTIMATE_BFF_ENABLED,
  /** Delivery dates come from version 2 of the BFF, and with them the categories of products. */
  isBFFDeliveryEstimateV2Enabled: keys.DELIVERY_ESTIMATE_BFF_V2_ENABLED,
  /** Rewards can be products that come with the store's next order (vouchers). */
  freeGoodRewardFlag: keys.FREE_GOOD_REWARD_PRODUCT,
  /** A voucher can't be used in an order that has the same product as a gift. */
  blockSameTrevaloVoucherFreeGood: keys.BLOCK_SAME_TREVALOVOUCHER_FREE_GOOD,
  /** Phones report each sign-in, which may earn points, and not only the first one. */
  enablePostPointsApi: keys.ENABLE_POST_POINTS,
  /** Home shows promotions, which are loaded again after each order. */
  enablePromotions: keys.ENABLE_CEP_PROMOTIONS,
  /** The categories come with the catalogue, and have no request of their own. */
  bffCepProductCategories: keys.BFF_CEP_PRODUCT_CATEGORIES,
  isTessaroDisabled: keys.DISABLE_TESSARO,
  /** The help sheet follows the value of the same name in the country's configuration. */
  isWhatsAPPEnabled: keys.EnableWhatsAppContact,
  isDeeplinkEnabled: keys.ENABLE_DEEPLINK,
  /** The basket suggests more products. */
  enableSuggestedSKU: keys.enableSuggestedSKU,
  /** Products are searched by the server, not on the device. */
  enabledElasticSearch: keys.ENABLE_ELASTIC_SEARCH,
  /** The suggested order comes with the catalogue. */
  enableSOWithProductBFF: keys.ENABLE_SO_WITH_PRODUCT_BFF,
  enableOfflineCacheProducts: keys.ENABLE_OFFLINE_CACHE_PRODUCTS,
  enableOfflineCacheContentByStore: keys.ENABLE_OFFLINE_CACHE_CONTENT_BY_STORE,
  /** The checkout's total has an asterisk, which is explained below. */
  enableCheckoutPriceNotice: keys.ENABLE_CHECKOUT_PRICE_NOTICE,
  enableHelplineFaqBeforeLogin: keys.ENABLE_FAQ_BEFORE_LOGIN,
  enableHelplineFaqAfterLogin: keys.ENABLE_FAQ_AFTER_LOGIN,
  // What the help sheet offers in the new design
  showHelpLineBanner: keys.SHOW_HELP_LINE_BANNER_SECTION,
  showWhatsApp: keys.SHOW_WHATSAPP_SECTION,
  showContactUs: keys.SHOW_CONTACTUS_SECTION,
  showCustomerSupport: keys.SHOW_CUSTOMER_SUPPORT,
  /** Where a registration starts with the phone number, users must confirm that they own the store. */
  showStoreOwnerFlag: keys.SHOW_STORE_OWNER_FLAG,
  /** The basket has its net amount also where `showNetPriceOnBasket` is on. */
  adjustPriceEnable: keys.ADJUST_PRICE_ENABLE,
} as const satisfies Record<string, FeatureKey>;

type FlagName = keyof typeof flagKeys;

/** Editors show the comment of a flag wherever it is read. */
type NamedFlags = { readonly [Name in keyof typeof flagKeys]: boolean };

type ByDesign<Value> = Partial<Record<DesignVersion, Value>> | null | undefined;

const Nothing = () => null;

/**
 * Creates the functions that choose by design version. Each version has its own functions, so that
 * results that are memoized by function are updated when the version changes.
 */
function createPickers(version: DesignVersion) {
  return {
    /** Returns the entry for the version, or that for the first version. */
    getVersionedValue<Value>(map: ByDesign<Value>): Value | null {
      const value = map?.[version];
      return value === undefined ? (map?.[DESIGN_VERSIONS.VERSION_1] ?? null) : value;
    },
    /** Returns the component for the version, or one that renders nothing. */
    getVersionedComponent<Props>(map: ByDesign<ComponentType<Props> | null>): ComponentType<Props> {
      return map?.[version] ?? map?.[DESIGN_VERSIONS.VERSION_1] ?? Nothing;
    },
  };
}

function readFlags({ isOn, getValue }: FlagClient) {
  const names = Object.keys(flagKeys) as FlagName[];
  const designVersion = getValue<DesignVersion>(keys.DESIGN_VERSION, DESIGN_VERSIONS.VERSION_1);
  const productVersion = getValue<string>(keys.BFF_PRODUCT_API_VERSION, API_VERSION.V1);
  return {
    /** Returns whether a flag is on, even if it has no name in this file. */
    isOn: (key: FeatureKey) => isOn(key),
    ...(Object.fromEntries(names.map((name) => [name, isOn(flagKeys[name])])) as NamedFlags),
    ...createPickers(designVersion),
    designVersion,
    isDesignVersion1: designVersion === DESIGN_VERSIONS.VERSION_1,
    isDesignVersion3: designVersion === DESIGN_VERSIONS.VERSION_3,
    isDesignVersion3_1: designVersion === DESIGN_VERSIONS.VERSION_3_1,
    bffProducts: {
      version: productVersion,
      isVersion_1: productVersion === API_VERSION.V1,
      isVersion_2: productVersion === API_VERSION.V2,
    },
    maxTrevaloVoucherUsageLimit: getValue(keys.MAX_TREVALOVOUCHER_USAGE_LIMIT, 0),
    contactUsEmail: getValue(keys.CONTACT_US_EMAIL, ''),
  };
}

export type RemoteFlags = Readonly<ReturnType<typeof readFlags>>;

const client = createFlagClient({
  developerMode: environment.ENVIRONMENT !== AppEnvironment.PROD,
  attributes: { country: environment.COUNTRY_IDENTIFIER },
});

let flags: RemoteFlags = readFlags(client);
/**
 * The current definitions. Reading the same ones again would re-render every component that uses a
 * flag.
 */
let currentFeatures: object | undefined;
const listeners = new Set<() => void>();

function updateFlags(): void {
  flags = readFlags(client);
  for (const listener of listeners) listener();
}

/**
 * The client of the remote flag service, through which the app shell sets the flags. Until they are
 * loaded, all of them are off and all values are the defaults.
 */
export const growthBook: FlagClient = {
  ...client,
  setFeatures(features) {
    if (features === currentFeatures) return;
    currentFeatures = features;
    // Only now: a browser's device id is in the storage, which isn't available yet when this module
    // is loaded.
    client.setAttributes({ ...client.getAttributes(), deviceId: getDeviceId() });
    client.setFeatures(features);
    updateFlags();
  },
  setAttributes(attributes) {
    client.setAttributes(attributes);
    updateFlags();
  },
};

/** Returns all flags, which are read once for each set of definitions. */
export function getRemoteFlags(): RemoteFlags {
  return flags;
}

/** Calls the listener after each change. Returns the unsubscribe function. */
export function subscribeToFlags(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

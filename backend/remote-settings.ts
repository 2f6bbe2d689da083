import {
  API_VERSION,
  CountrySiteId,
  DESIGN_VERSIONS,
  growthBookFeatureFlags as flags,
  getTrustArcDomain,
} from '../src/constants';
import { phoneSuffix, userPrefix } from './accounts';
import { lockOutSeconds } from './codes';
import type { BackendContext } from './context';
import { getMarket } from './market';

/** The identity provider to which the sign-in page forwards users who register with Google. */
export const registrationProvider = 'google-registration';

/**
 * Creates the entries of the remote configuration, without the prefix of the country's name. All
 * values are strings. Entries that the app supports but that are missing here are turned off on
 * purpose.
 */
export function createConfigurationEntries({
  url,
  country,
}: Pick<BackendContext, 'url' | 'country'>): Record<string, string> {
  const { currency, decimals, locale, isSymbolFirst } = getMarket(country);
  const isTurkey = CountrySiteId[country] === CountrySiteId.Turkey;
  return {
    // Versions of what the app keeps; another one makes it load again.
    Config_Account_Version: '1',
    Config_Content_Version: '1',
    Config_GrowthBook_Version: '1',
    Config_ProductCategories_Version: '1',
    Config_Product_Version: '1',
    Config_CategoryApiVersion: API_VERSION.V1,
    Config_ContentApiVersion: API_VERSION.V1,
    Config_ProductApiVersion: API_VERSION.V1,

    // Services
    Config_CAF_URL: `${url}/suggested/`,
    Config_Brain_CAF_URL: `${url}/smart/`,
    Config_HasSOFromCDN: 'false',
    Config_NumMinutesToStale_SuggestedOrder: '60',
    Config_StripePaymentGatewayUri: `${url}/payments/card-page`,
    Config_Stripe_MaxVisiblePaymentMethods: '3',
    YourRewards_TopUpPaymentURL: isTurkey ? `${url}/payments/reward-page` : 'false',
    BFF_MULTIPLE_CART_PERSIST_API_TIMEOUT: '10000',

    // The app itself
    Config_VersionNumber: '1.0.0',
    Config_ForceAppUpdate: 'false',
    Config_PlayStoreLink: 'https://play.google.com/store/apps/details?id=com.trevalo.store',
    Config_AppStoreLink: 'https://apps.apple.com/app/trevalo',
    Config_Mobile_Maintenance: 'false',
    Background_Sync_Interval_Minutes: '180',
    Content_Stale_Threshold_Hours_ByStore: '3',
    OFF_PEAK_SYNC_HOURS: '11 PM to 6 AM',

    // Sign-in and registration
    Config_MobileSuffix: phoneSuffix,
    Config_OktaUserPrefix: userPrefix,
    Config_OktaGoogleIdpForLogin: 'google',
    Config_OktaGoogleIdpForRegistration: registrationProvider,
    Config_CharactersNotAllowed: '<>{}[]\\^`|',
    Authentication_OTPLockedTimeOut: String(lockOutSeconds),
    Authentication_ResendCodeTimeInSec: '30',
    Registration_EmailVerificationStep: 'true',
    Registration_EnableGoogleSignIn: 'false',
    Registration_JiraValidation: `${url}/pages/owner-outlet-confirmation`,
    Registration_SurveyPrompt: 'true',
    Registration_UserDetail_GDPRAdditional: 'false',
    Registration_UserDetail_PrivacyPolicyAndPrivacyNotice: 'true',
    showRegistrationVideo: 'true',
    Config_NewCustomerWelcomeSegmentEnabled: 'true',

    // Legal documents and help
    Registration_Privacy_Policy: `${url}/pages/privacy-policy`,
    LegalPolicy_PrivacyPolicy_PrivacyNotes_Link: `${url}/pages/privacypolicyandnotes`,
    LegalPolicy_ShowCookiePreference: String(getTrustArcDomain(CountrySiteId[country]) !== null),
    Config_WhatsAppLink: 'https://wa.me/6499990000',
    isWhatsAPPEnabled: 'true',
    Profile_NeedHelpRequired: 'true',
    Profile_PhoneNumberUpdateOffline: 'false',
    Profile_isEmailHelpRequired: 'true',

    // Prices and orders
    Config_CurrencyCode: currency,
    Config_CurrencyType: locale,
    Config_CurrencyOnLeading: String(isSymbolFirst),
    Order_TotalPriceDecimalPlaces: String(decimals),
    Config_PriceWithConversionMultiplier: 'false',
    Config_CartTotalByDerivedNetPrice: 'false',
    // In Mexico, snacks and beverages have separate delivery routes, and so do their promotions.
    ProductCatalog_UseCategoriesAPI: String(CountrySiteId[country] === CountrySiteId.Mexico),
    Show_Frequently_Bought_Section: 'true',
    Show_Minimum_Quantity_Section: 'true',
    Suggested_SKU_Try_This_Carrousel_Products_Limit: '10',
    Basket_Deposits: 'true',
    Basket_RemoveMOVInSecondAndSubsequentOrders: 'false',
    Basket_ShowPromoBannerBasketBtn: 'true',
    Checkout_DigitalPaymentEnableForCreditCustomer: 'true',
    Order_EasyOrders: 'false',
    EasyOrder_OrderModeAll: 'true',
    EasyOrder_UseAcceptedQuantity: 'false',
    OrderHistory_CancelCalloutBanner: 'true',
    OrderHistory_EnableNetPrice: 'true',
    OrderHistory_Filter_ReturnOrders: 'false',
    OrderHistory_YourOrders_Tabs: 'true',

    // Points, rewards and activities
    ClubLoyalty_Program: 'false',
    Config_Zatca_PointsSection: 'false',
    Rewards_Offers: 'true',
    YourProductRewards_EnableOTP: 'false',
    YourRewards_AddANewAddress: 'true',
    Targets_Ocelis: 'true',
    Activities_EnableGame: 'true',
    Activities_EnableQuiz: 'true',
    Activities_EnableSellMore: 'true',
    Activities_EnableSurvey: 'true',
    Activities_EnableVideo: 'true',
    Activities_StoreExecutionEnabled: 'true',
  };
}

/** Flags that are on in the demo. Every other one is off. */
const enabledFlags: string[] = [
  flags.EnableWhatsAppContact,
  flags.ORDER_BFF_ENABLED,
  flags.CREDIT_MANAGEMENT,
  flags.ENABLE_DIGITAL_PAYMENTS,
  flags.PRODUCT_CATALOGUE_CATEGORY_CAROUSEL,
  flags.FREE_GOOD_REWARD_PRODUCT,
  flags.EnableProductsBff,
  flags.ENABLE_ELASTIC_SEARCH,
  flags.enableSuggestedSKU,
  flags.SHOW_PLATFORM_WALK_THROUGH_SECTION,
  flags.SHOW_FAQ_SECTION,
  flags.SHOW_WHATSAPP_SECTION,
  flags.SHOW_CONTACTUS_SECTION,
  flags.SHOW_HELP_LINE_BANNER_SECTION,
  flags.SHOW_CUSTOMER_SUPPORT,
  flags.ENABLE_REWARDS_BFF,
  flags.ENABLE_VELMIRA,
  flags.ENABLE_CEP_PROMOTIONS,
  flags.ENABLE_DEEPLINK,
  flags.ENABLE_TRANSFER_POINTS,
  flags.ENABLE_SELL_MORE_BFF,
  flags.ENABLE_SELL_MORE_BFF_HOMEPAGE,
  flags.BFF_NBA_SERVICES,
  flags.ENABLE_LEGAL_POLICY_MENU,
  flags.ENABLE_DOWNLOAD_DOCUMENT,
  flags.ENABLE_POST_POINTS,
  flags.ENABLE_FAQ_BEFORE_LOGIN,
  flags.ENABLE_FAQ_AFTER_LOGIN,
  flags.ENABLE_OFFLINE_CACHE_PRODUCTS,
  flags.ENABLE_OFFLINE_CACHE_CONTENT_BY_STORE,
];

const values: Record<string, unknown> = {
  [flags.DESIGN_VERSION]: DESIGN_VERSIONS.VERSION_3_1,
  [flags.BFF_PRODUCT_API_VERSION]: API_VERSION.V2,
  [flags.CONTACT_US_EMAIL]: 'help@trevalo.example',
  [flags.MAX_TREVALOVOUCHER_USAGE_LIMIT]: 5,
};

/** Returns the flags in the format of the flag service. */
export function createFeatureSet(overrides: Map<string, unknown>) {
  const features: Record<string, { defaultValue: unknown }> = {};
  for (const name of Object.values(flags)) {
    const value = overrides.get(name) ?? values[name] ?? enabledFlags.includes(name);
    features[name] = { defaultValue: value };
  }
  return features;
}

import { growthBookFeatureFlags as flags } from '../src/constants';
import { phoneSuffix, userPrefix } from './accounts';

/** Entries of the remote configuration, without the country's name before them. */
export function createConfigurationEntries(url: string): Record<string, unknown> {
  return {
    Config_Translation_Version: '1',
    Config_Content_Version: '1',
    Config_ContentApiVersion: 'v1',
    Config_GrowthBook_Version: '1',
    Config_Product_Version: '1',
    Config_ProductApiVersion: 'v1',
    Config_ProductCategories_Version: '1',
    Config_CategoryApiVersion: 'v1',
    Config_Account_Version: '1',
    Config_MobileSuffix: phoneSuffix,
    Config_OktaUserPrefix: userPrefix,
    Config_CAF_URL: `${url}/suggested/`,
    Config_Brain_CAF_URL: `${url}/smart/`,
    Config_HasSOFromCDN: 'false',
    Config_NumMinutesToStale_SuggestedOrder: '60',
    Config_CurrencyCode: 'NZD',
    Config_CurrencyType: '$',
    Config_CurrencyOnLeading: 'true',
    Config_CharactersNotAllowed: '<>{}[]\\^`|',
    Config_PriceWithConversionMultiplier: 'false',
    Config_CartTotalByDerivedNetPrice: 'false',
    Config_ForceAppUpdate: 'false',
    Config_VersionNumber: '1.0.0',
    Config_PlayStoreLink: 'https://play.google.com/store/apps/details?id=com.trevalo.store',
    Config_AppStoreLink: 'https://apps.apple.com/app/trevalo',
    Config_Mobile_Maintenance: 'false',
    Config_ZatcaEnabled: 'false',
    Config_Zatca_PointsSection: 'false',
    Config_NewCustomerWelcomeSegmentEnabled: 'false',
    Config_WhatsAppLink: 'https://wa.me/6499990000',
    Config_StripePaymentGatewayUri: `${url}/payment-page/`,
    Config_Stripe_MaxVisiblePaymentMethods: '3',
    Config_OktaGoogleIdpForLogin: '',
    Config_OktaGoogleIdpForRegistration: '',
  };
}

/** Flags that are on in the demo. Every other one is off. */
const switchedOn: string[] = [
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
  flags.ENABLE_LEGAL_POLICY_MENU,
  flags.ENABLE_DOWNLOAD_DOCUMENT,
  flags.ENABLE_POST_POINTS,
  flags.ENABLE_FAQ_BEFORE_LOGIN,
  flags.ENABLE_FAQ_AFTER_LOGIN,
  flags.ENABLE_OFFLINE_CACHE_PRODUCTS,
  flags.ENABLE_OFFLINE_CACHE_CONTENT_BY_STORE,
];

const values: Record<string, unknown> = {
  [flags.DESIGN_VERSION]: 'v1',
  [flags.BFF_PRODUCT_API_VERSION]: 'v2',
  [flags.CONTACT_US_EMAIL]: 'help@trevalo.example',
  [flags.MAX_TREVALOVOUCHER_USAGE_LIMIT]: 5,
};

/** The flag set in the flag service's own form. */
export function createFeatureSet(overrides: Map<string, unknown>) {
  const features: Record<string, { defaultValue: unknown }> = {};
  for (const name of Object.values(flags)) {
    const value = overrides.get(name) ?? values[name] ?? switchedOn.includes(name);
    features[name] = { defaultValue: value };
  }
  return features;
}

import type { RemoteConfigEntry } from '#/types/content';
import { queryFeatureFlag } from '#/utils/remote-configuration';
import { environment } from './environment';

const flagNames = [
  'Activities_EnableGame',
  'Activities_EnableQuiz',
  'Activities_EnableSellMore',
  'Activities_EnableSurvey',
  'Activities_EnableVideo',
  'Activities_StoreExecutionEnabled',
  'Basket_Deposits',
  'Basket_RemoveMOVInSecondAndSubsequentOrders',
  'Basket_ShowPromoBannerBasketBtn',
  'Checkout_DigitalPaymentEnableForCreditCustomer',
  'ClubLoyalty_Program',
  'Config_CartTotalByDerivedNetPrice',
  'Config_CurrencyOnLeading',
  'Config_ForceAppUpdate',
  'Config_HasSOFromCDN',
  'Config_Mobile_Maintenance',
  'Config_NewCustomerWelcomeSegmentEnabled',
  'Config_PriceWithConversionMultiplier',
  // Zatca: loyalty and engagement points are two separate balances, as in Saudi Arabia.
  'Config_Zatca_PointsSection',
  'EasyOrder_OrderModeAll',
  'EasyOrder_UseAcceptedQuantity',
  'LegalPolicy_ShowCookiePreference',
  'OrderHistory_CancelCalloutBanner',
  'OrderHistory_EnableNetPrice',
  'OrderHistory_Filter_ReturnOrders',
  'OrderHistory_YourOrders_Tabs',
  'Order_EasyOrders',
  'ProductCatalog_UseCategoriesAPI',
  'Profile_NeedHelpRequired',
  'Profile_PhoneNumberUpdateOffline',
  'Profile_isEmailHelpRequired',
  'Registration_EmailVerificationStep',
  'Registration_EnableGoogleSignIn',
  'Registration_SurveyPrompt',
  'Registration_UserDetail_GDPRAdditional',
  'Registration_UserDetail_PrivacyPolicyAndPrivacyNotice',
  'Rewards_Offers',
  'Show_Frequently_Bought_Section',
  'Show_Minimum_Quantity_Section',
  'Targets_Ocelis',
  'YourProductRewards_EnableOTP',
  'YourRewards_AddANewAddress',
  'isWhatsAPPEnabled',
  'showRegistrationVideo',
] as const;

/** Entries whose value is a string, such as versions and addresses. */
const textNames = [
  'Account_Additional_Document',
  'Config_Account_Version',
  'Config_AppStoreLink',
  // Brastoria is another app, with a league for stores.
  'Config_BrastoriaAppStoreLink',
  'Config_BrastoriaDeeplink',
  'Config_BrastoriaPlayStoreLink',
  // Addresses of the smart-order and the suggested-order service.
  'Config_Brain_CAF_URL',
  'Config_CAF_URL',
  'Config_CategoryApiVersion',
  'Config_CharactersNotAllowed',
  'Config_ContentApiVersion',
  'Config_Content_Version',
  'Config_CurrencyCode',
  'Config_CurrencyType',
  'Config_GrowthBook_Version',
  'Config_LineAppLink',
  'Config_MobileSuffix',
  'Config_OktaGoogleIdpForLogin',
  'Config_OktaGoogleIdpForRegistration',
  'Config_OktaUserPrefix',
  'Config_PlayStoreLink',
  'Config_ProductApiVersion',
  'Config_ProductCategories_Version',
  'Config_Product_Version',
  'Config_StripePaymentGatewayUri',
  'Config_Translation_Version',
  'Config_VersionNumber',
  'Config_WhatsAppLink',
  'EasyOrder_OrderRequestStatus',
  'LegalPolicy_PrivacyPolicy_PrivacyNotes_Link',
  'LegalPolicy_SalesAgreementLink',
  'OFF_PEAK_SYNC_HOURS',
  'Registration_JiraValidation',
  'Registration_Privacy_Policy',
  'YourRewards_TopUpPaymentURL',
] as const;

const numberNames = [
  'Authentication_OTPLockedTimeOut',
  'Authentication_ResendCodeTimeInSec',
  'BFF_MULTIPLE_CART_PERSIST_API_TIMEOUT',
  'Background_Sync_Interval_Minutes',
  'Config_NumMinutesToStale_SuggestedOrder',
  'Config_Stripe_MaxVisiblePaymentMethods',
  'Content_Stale_Threshold_Hours_ByStore',
  'Order_TotalPriceDecimalPlaces',
  'Suggested_SKU_Try_This_Carrousel_Products_Limit',
] as const;

type Entries = readonly RemoteConfigEntry[];

/**
 * Returns the value of an entry for this build's country. A string that contains "true" or "false"
 * is a flag, and true only if it is exactly "true".
 */
export function getConfigurationValue(list: Entries, name: string, defaultValue: unknown): unknown {
  if (!Array.isArray(list)) return defaultValue;
  const value = queryFeatureFlag({
    state: { global: { featureFlags: list } },
    featureFlag: name,
    countryIdentifier: environment.COUNTRY_IDENTIFIER,
    defaultValue,
  });
  if (typeof value !== 'string' || !/true|false/i.test(value)) return value;
  return value.trim().toLowerCase() === 'true';
}

function toText(value: unknown): string | undefined {
  return typeof value === 'string' || typeof value === 'number' ? String(value) : undefined;
}

function toNumber(value: unknown): number | undefined {
  const number =
    typeof value === 'string' || typeof value === 'number' ? Number(value) : Number.NaN;
  return Number.isFinite(number) ? number : undefined;
}

function readEntries<Name extends string, Value>(
  list: Entries,
  names: readonly Name[],
  convert: (value: unknown) => Value,
): Record<Name, Value> {
  const entries = names.map((name) => [
    name,
    convert(getConfigurationValue(list, name, undefined)),
  ]);
  return Object.fromEntries(entries);
}

function readAll(list: Entries) {
  return {
    ...readEntries(list, flagNames, Boolean),
    ...readEntries(list, textNames, toText),
    ...readEntries(list, numberNames, toNumber),
  };
}

export type RemoteConfiguration = Readonly<ReturnType<typeof readAll>>;

const records = new WeakMap<Entries, RemoteConfiguration>();

/**
 * Returns all values that the app uses; missing, empty or unreadable ones are false or undefined.
 * Each list is read only once, because nearly every screen needs it.
 */
export function readConfiguration(list: Entries): RemoteConfiguration {
  const known = records.get(list);
  if (known) return known;
  const record = readAll(list);
  records.set(list, record);
  return record;
}

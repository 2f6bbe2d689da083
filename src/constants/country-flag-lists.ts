import { CountrySiteId, type SiteId } from './sites';

const {
  Argentina,
  Brazil,
  Chile,
  Colombia,
  DominicanRepublic,
  Ecuador,
  Egypt,
  Mexico,
  MexicoWholesaler,
  NewZealand,
  Peru,
  Poland,
  Portugal,
  Romania,
  Russia,
  SaudiArabia,
  Spain,
  Thailand,
  Turkey,
} = CountrySiteId;

/** The sites on which an element of a screen, or a rule, is removed. */
const featureRemovalSites = {
  LanguageSelector: [Turkey, Russia, Romania, Brazil],
  SMSPermission: [Poland, Russia, Thailand],
  /** Addresses of stores have no city and postal code. */
  cityPostalCode: [Egypt, SaudiArabia],
  /** Lists of products don't say that prices include taxes. */
  ShowAllpriceswithVATLabel: [Mexico, MexicoWholesaler, Argentina],
  PushNotifications: [MexicoWholesaler],
  hideCopyright: [Mexico],
  deliveryDate: [Egypt, Thailand],
  removeOrderHistoryOnlineFilter: [Russia],
  removeOnboardingAfterRegistration: [Mexico],
  hideCreditBlockWarning: [Egypt, Thailand],
  negativePoints: [Turkey],
  pickyPointsStyle: [Mexico, Chile, Argentina],
  /** Choosing a category opens its suggested order, and doesn't add it to the basket at once. */
  removeSuggestedOrderProductsFromCategorySelection: [Turkey],
  removeRightArrowButtonInVideo: [Mexico],
  /** The checkout doesn't say that the terms apply, but may link to them. */
  checkoutTermsAndConditions: [Mexico, Egypt, SaudiArabia],
  /** A wrong password stays in its field. */
  dontClearPasswordField: [Argentina],
  /** The catalogue's first tab isn't the suggested order. */
  dontPutEasyOrderFirst: [Turkey],
  removePrivacyPolicyObjectFromAuthRequest: [Mexico, Chile, Argentina],
  removeCustomerIDModalImageBorder: [Egypt],
  /** Only the first step of the registration has a button to sign in instead. */
  removeHeaderLoginButtonAtRight: [Mexico],
  dontUseTargetCheck: [Brazil],
  hideBadgeIcon: [Mexico],
  omitDateForRejection: [Argentina],
  omitVatOnCheckoutProductCard: [Mexico, Argentina],
  walkThroughToolTips: [MexicoWholesaler],

  // Not read yet, so changing them has no effect.
  ImageUploadOption: [],
  EmailAddress: [],
  switchingCategoryModal: [],
  showSameCategoryProductPopup: [],
  ShowTaxIdLengthValidation: [DominicanRepublic],
  YourDetails: [Egypt, SaudiArabia],
  StoreId: [Egypt],
  clearAllButtonOnStoreSelector: [],
  NameAndSurnameFieldValidation: [Thailand],
  callPermission: [Poland],
  hideTitleAndSubtitleFormHelpline: [Mexico],
  hideUnitsPerCase: [Mexico],
  HelpBottomSheet: [Mexico, MexicoWholesaler, Peru, Ecuador],
  photoLibraryForTarget: [Turkey],
  footerCookieSettings: [Mexico, Brazil, Chile, Argentina, Colombia, Peru, Ecuador],
  hideHelpLineBanner: [Chile, Argentina],
  vatLengthLimit: [DominicanRepublic],
  hideCheckoutVatBar: [Mexico, Argentina],
  hideDeliveryEstimateInCheckoutSummary: [Egypt],
  wavyBorder: [Mexico],
  isHideCategorySelectionCartIcon: [],
  showImageUpload: [],
  removeNewCustomnRegistrationLayoutBackGround: [Chile, Argentina, Egypt, SaudiArabia],
  removeContractualAndOCHPromotionDiscountPercentFromBFFPostOrder: [Brazil],
  HeaderTextContainer: [],
  removePrivacyPolicyNoticeCheckbox: [],
  isHidePerfectStoreFeature: [MexicoWholesaler, Egypt, Thailand],
  removeGoToHomeButton: [],
} as const satisfies Record<string, readonly number[]>;

/** Each key's value is its own name. Editors show its comment wherever it is read. */
export const keysForFeatureRemoval = Object.fromEntries(
  Object.keys(featureRemovalSites).map((key) => [key, key]),
) as { readonly [K in keyof typeof featureRemovalSites]: K };

/** The sites on which a feature is added. */
const featureAdditionSites = {
  showJiraValidationWarning: [Egypt, SaudiArabia],
  useNewCheckoutTermsContentTag: [Poland, Spain, Portugal],
  /** The classic points history consists of `NewPointsCard`. */
  showNewPointsUI: [Mexico, Chile, Argentina, Brazil, NewZealand],
  legalPolicyFlow: [NewZealand, Poland, Romania, Portugal, Spain],
  /** The page of an order has sections for added products and for those that weren't delivered. */
  usePartillyDeliveredOrderHistorySections: [DominicanRepublic, Argentina, Chile],
  storePickerForPointsBreakdown: [Brazil, NewZealand],
  /** Cards of stores don't show the store's number. */
  storeIdNotDisplay: [Egypt],
  showTaxId: [Spain, Portugal, Poland, Romania, NewZealand],
  /** If a store can't be added, the user reads that it has a user already, whatever the reason. */
  showExistingUserError: [Chile, Argentina, Egypt, SaudiArabia],
  /** The field for a tax number takes no more digits than the number has. */
  registration_VATNumberLength: [Portugal, Poland, Thailand, Argentina],
  /** A tax number that is too short is rejected at once. */
  registration_VATMinNumberLength: [Portugal, Poland, Thailand],
  reduceRegisterButtonFontSize: [Romania, Russia, Poland],
  /** The first step of the registration asks whether the privacy policy was read. */
  privacyPolicyCheckbox: [Poland, Argentina],
  /** Quantities of past orders are rounded up, since only whole units are sold. */
  easyOrderRoundOff: [Turkey],
  display_product_already_present_toast: [Spain, Portugal, NewZealand],

  // Not read yet, so changing them has no effect.
  registration_PhoneNumberLength: [Mexico, Thailand, Poland, Portugal, Spain],
  isPlaceOrderCountryFeatureInternal: [Mexico, Spain, Turkey],
  isPlaceOrderCountryFeatureExternal: [Mexico, Spain, Turkey],
} as const satisfies Record<string, readonly number[]>;

/** The same for the features that are added. */
export const keysForFeatureAddition = Object.fromEntries(
  Object.keys(featureAdditionSites).map((key) => [key, key]),
) as { readonly [K in keyof typeof featureAdditionSites]: K };

function isListed(sites: Record<string, readonly number[]>, key: string, siteId: SiteId): boolean {
  return Object.hasOwn(sites, key) && (sites[key]?.includes(Number(siteId)) ?? false);
}

export function removeFeatureFromCountry(key: string, siteId: SiteId): boolean {
  return isListed(featureRemovalSites, key, siteId);
}

/**
 * Returns true if a country has a feature. The two flags only matter for the keys that begin with
 * `isPlaceOrder`, which nothing reads yet: Mexico requires both.
 */
export function addFeatureForCountry(
  key: string,
  siteId: SiteId,
  flagA = false,
  flagB = false,
): boolean {
  const listed = isListed(featureAdditionSites, key, siteId);
  const isMexico = Number(siteId) === Mexico;
  if (key === keysForFeatureAddition.isPlaceOrderCountryFeatureInternal) {
    return listed && flagB && (flagA || !isMexico);
  }
  if (key === keysForFeatureAddition.isPlaceOrderCountryFeatureExternal) {
    return listed && (!isMexico || (flagA && flagB));
  }
  return listed;
}

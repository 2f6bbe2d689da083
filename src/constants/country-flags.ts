import {
  addFeatureForCountry,
  keysForFeatureAddition,
  keysForFeatureRemoval,
  removeFeatureFromCountry,
} from './country-flag-lists';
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

const latinAmerica = [
  Argentina,
  Brazil,
  Chile,
  Colombia,
  DominicanRepublic,
  Ecuador,
  Mexico,
  MexicoWholesaler,
  Peru,
];
const europe = [Poland, Portugal, Romania, Russia, Spain, Turkey];
const arabic = [Egypt, SaudiArabia];
const passwordByEmail = [Mexico, Chile, Argentina, NewZealand];
const everywhere = [...latinAmerica, ...europe, ...arabic, NewZealand, Thailand];

/** Returns all sites except the given ones. */
function allBut(...sites: number[]): number[] {
  return everywhere.filter((site) => !sites.includes(site));
}

/**
 * The sites on which each flag is on. Flags that are off everywhere have an empty list, because
 * screens read them.
 */
const flagSites = {
  // Sign-in, registration and legal documents
  showNewLoginLayout: [Chile, Argentina, ...arabic],
  phoneNumberInstructionEnabled: [Chile, Argentina],
  enablePasswordResetUsingEmail: passwordByEmail,
  /** An address with which the password can be reset can only be changed with a code. */
  changeEmailEnabled: passwordByEmail,
  addStoreForPhoneUpdate: [],
  showWelcomePointsPage: [Chile, Argentina],
  captureIpAddress: [Poland, Romania, Spain, Portugal],
  gdprPolicyVersionCheck: [Turkey, Spain, Portugal],
  legalDocumentUpdate: [...europe, NewZealand],
  /**
   * Off where registration doesn't include the policy: new users would immediately have to accept
   * it again.
   */
  privacyPolicyVersionCheck: allBut(Mexico, Chile, Argentina),
  privacyPolicyAndNoticeVersionCheck: [Romania],
  /** Changed documents are accepted or rejected below their text, without a checkbox. */
  hideCheckBoxSelectionProcess: arabic,
  /** New owners accept the documents in pop-ups, which open when they press a document's name. */
  isSingleHyperLinkCheckBox: [Romania],
  isLegalComplianceForceUpdate: [SaudiArabia],
  useNewScreenLayout: [NewZealand, Poland, Romania],
  useCombinedLegalHeading: [Spain, Portugal],
  useNewTermsAndConditions: arabic,
  isEmailRequired: [Mexico, Chile, Argentina],
  isGDPRVisible: [Turkey, Spain, Portugal],
  showGDPRPopUpAtDeleteAccountModal: [Turkey, Spain, Portugal],
  /** The text about closing an account is HTML and can be scrolled. */
  isShowScrollableDescription: [Turkey, Spain, Portugal],
  isShowHelpLineBannerAtDeleteAccountModal: allBut(Chile, Argentina),
  /** The name is optional in a registration. */
  isYourDetails: [Thailand],
  registrationFlowWithCRNAndCustomerID: [SaudiArabia],
  /** The field for the store's number accepts digits only. */
  cnpgNumberOnlyValidation: [DominicanRepublic],
  sapNumberMinLengthOnlyValidation: [Mexico],

  // Prices, taxes, discounts and sums
  calculationWithBankersRoundDecimal: [Brazil],
  roundOffTwoDecimals: [Brazil, Poland],
  isDiscountTypesForVanAndPreSell: [Brazil],
  useListSellingPriceInsteadListPrice: [Egypt],
  calculateFreeTrevaloProducts: [Brazil, NewZealand],
  includePromotionKeysInOrderRequest: [Poland, Brazil],
  addPromotionCodeForCartProduct: [Poland],
  excludeTaxfromCalculations: [MexicoWholesaler],
  includeContractualDiscountInSubTotal: [Chile, Argentina],
  /**
   * Off where the subtotal already includes the discount: otherwise it would be deducted from the
   * total twice.
   */
  includeContractualDiscountInTotalSave: allBut(Chile, Argentina),
  isSugarTaxApplicable: [Poland, Portugal],
  includeSugarLevy: [Poland, Portugal],
  /** The points of an order are calculated from its net amount. */
  pointsWithNetAmount: [Poland],
  applicableFixedDiscount: [NewZealand, Colombia, Brazil, Turkey],
  /** The percentage of the contractual discount is rounded down. */
  contractualDiscountPercentInFloorFigure: [Turkey],
  hideContractualDiscountLabel: [Mexico, Argentina],
  isShowContractualDiscountWithPercent: [NewZealand, Spain, Portugal],
  showContractualDiscountValue: [Turkey, Poland],
  showMinusSignForContractualDiscount: [Poland, NewZealand],
  showTaxesWithZeroValue: [Mexico],
  priceAsteriskSuffixTag: [Argentina],
  enablePriorityCalculation: [Egypt],
  hasSplitRules: [Spain, Portugal, NewZealand],

  // Deposits, returns and the cart
  showDepositFeeAndReturn: [Poland],
  showDepositAddLimitText: [Poland],
  isDepositProductTypeBeverage: [Poland],
  checkCartTypeForDeposits: [Poland],
  isReturnOrder: [Poland, DominicanRepublic],
  categorySwitchOnAddCart: [Turkey, Brazil, Mexico],
  isShowSameCategoryPopup: [Turkey],
  /** An easy order whose products are all out of stock is shown as empty. */
  shortCircuitOnNoValidProducts: [Turkey],
  vanSalesOrPreSalesRouteType: [Brazil],
  removeRewardWhenFreeProductAdded: [Spain, Portugal],
  hideEasyOrdersTabIfEmpty: [Spain, Portugal, Poland],
  useNewFreeGoodPopupDesign: [Poland, Brazil, NewZealand],
  showVoucherModalInBasket: [Turkey],
  redirectToOrderWhenCartPromoOrOnlineFixedPromo: [DominicanRepublic, NewZealand],
  enableSOCategoriesFilter: [Turkey],

  // Delivery and checkout
  isNotRequiredDeliveryDate: arabic,
  skipDeliveryDateResponseValidation: [Egypt, Thailand],
  bffEstimatedDelivery: [Mexico, Chile, Argentina, Brazil],
  estimatedDelivery: allBut(...arabic),
  orderNote: [Poland, NewZealand, Romania],
  /** The user has to choose a payment method for each order. */
  checkPaymentCheckForCountries: [Poland],
  /** Only stores with `decreaseToCashAllowed` can pay in cash. */
  enableDecreaseToCash: [Poland],
  showPromoPointsDeliveryMsg: [NewZealand, Colombia, Poland],
  navigateToMoreInfoOnTnC: [Spain],

  // Credit and blocks
  creditBlockByStore: [Poland],
  showCreditCheck: [NewZealand, Turkey, Poland, Brazil],
  blockOrdersCreditBlock: [NewZealand, Poland, Turkey],
  showNotificationForCreditBlock: [NewZealand, Poland, Turkey],
  enablePartnerBlock: [Poland],
  addTaxToAmountForCredit: [Spain, Portugal],
  enableOrderOnLimitExceededForPayer: [Poland],
  showCreditUsagePercentage: [Turkey],
  showCreditUsageThreshold: [NewZealand, Poland],
  checkAFHStore: [Poland],
  showHelpLineCreditBlock: [NewZealand, Poland],
  showRewardsOnHold: [Poland, Romania],

  earnedPointsTextFormat: [],
  genericDeliveryMessage: [],
  showDeliveryTextDescription: [],
  forceAddPromotionalPoints: [],

  // Order history
  isShowNegativeOrderPrice: [Poland, DominicanRepublic],
  showProductReplacementFeature: [DominicanRepublic, Argentina, Chile],
  showRouteTypeName: [Turkey, Brazil, Mexico],
  showInvoiceOrderCategory: [Russia],
  hideInvoiceOrderStatus: [Russia],
  showNewDetailsLayoutInOrderHistory: [NewZealand, Poland, Romania],
  showUpdatedLayoutForOrderProductPrice: [NewZealand, Poland, Romania],
  isAddInvoiceButtonFeature: everywhere,
  isApexMarket: [],
  hideViewOrderButton: [],
  isSalesHistory: [],
  allowAllOrderTypeHistoryFilter: [Argentina, Chile],
  isNotSelectedOrderTypeByDefault: [Argentina, Chile],
  setDefaultOrderHistoryModeOnline: [NewZealand, Spain, Portugal],
  showOfflineOrdersInVoice: [Russia],
  enableRejectedSection: [Poland, Argentina],
  useNotDeliveredAndOutOfStockSections: [Spain, Portugal, NewZealand],
  showUnitPriceWithTaxesInOrderDetails: [Argentina, Chile],

  // Points, rewards, targets and activities
  enableBonusReward: [NewZealand, Colombia, DominicanRepublic],
  enableGetPoints: [Brazil, Mexico],
  pointsCurrencyCheckEnabled: [Turkey],
  /** The pop-up about a blocked reward has no order button in stores that only collect points. */
  blockFactorRemoveOrderCTA: [Romania],
  showNegativeTransaction: allBut(Turkey),
  showCancelledOrderText: [NewZealand, Poland],
  rewardItemStatusRedeemedAsExpiresSoon: [NewZealand],
  rewardItemStatusExpiredAsCanceled: [],
  rewardItemStatusForCollapse: [NewZealand, Poland],
  rewardItemStatusNotDeliveredAsCancelled: [Romania],
  rewardItemStatusRedeemedAsExpiresOn: [Poland],
  showCancelledRewardOrderStatusInRed: [NewZealand, Poland, Romania],
  showExpiredRewardOrderStatusInRed: [NewZealand, Poland],
  showExpiryDateWhileRewardsExpanded: [NewZealand, Poland],
  /** The only place that shows a voucher's code after its order is closed. */
  showTrevaloVoucherCouponSection: [],
  isMexicoVelmira: [Mexico],
  ignoreCurrencyConversion: [Thailand],
  /** The bar of a missed target is shown as full. */
  targetBadgeConversion: [Colombia, Chile],
  turkeyTargetBadgeConversion: [Turkey],
  isSpendExceedingTarget: [NewZealand, Spain],
  layeredTargetWithoutCategory: [Brazil],
  isTargetWithCases: [Brazil],

  // Stores, account, notifications and help
  addStoreFeature: [NewZealand, Turkey, Spain, Portugal, Poland],
  addStoreFeatureOnlineFlow: [NewZealand, Poland],
  hideAddNewStoreSection: [MexicoWholesaler, ...arabic],
  enableStoreSelection: everywhere,
  isJiraStatusAPICall: arabic,
  showNewJiraVerificationMessage: arabic,
  showNewJiraVerificationPopupModal: arabic,
  updateDOPermissionAFH: [Poland],
  updateOnBoardingScreenFlag: everywhere,
  hasEmailToggle: [NewZealand, Poland],
  permissionFromConsent: [Poland],
  logoutFooterContainerStyle: [Mexico],
  isIncreaseLineHeightForText: [Thailand],
  isPhoneNumberWithExtension: [Mexico],
  isHideTitleAndSubtitle: [Mexico],
  helplineShowPreLogin: [NewZealand, Colombia, Poland],
  hideCustomerSupportTopic: [],
  isTooltipTutorialSteps: [NewZealand, Spain, Portugal],
  showContactUsBanner: [Chile, Argentina],
  showFloatingIcon: allBut(Mexico, MexicoWholesaler),
  enableHelpBottomSheet: allBut(Mexico, MexicoWholesaler, Peru, Ecuador),

  // Legal pages, content and app shell
  privacyPolicyFooter: [Chile, Argentina],
  isDisableDownloadIcon: [Egypt],
  menuClub: [Brazil],
  showPrivacyPolicyTerm: [Poland, Chile, Argentina],
  privacyPolicyShowHtml: [Poland, Chile, Argentina],
  storeHtmlContentData: [Poland, Spain],
  showFlagIconInLanguageSelector: [NewZealand, ...arabic],
  isShowPurpleColorImage: [],

  // Not read yet, so changing them has no effect.
  useRouteTypeForCategory: [Turkey, Brazil],
  showCategoryInOrderHistory: [],
  showExpiresSoonRewardOrderStatusInYellow: [NewZealand, Poland],
  showDownloadIcon: [Poland, Spain],
  showNetPriceOnBasket: [Spain, Portugal],
} as const satisfies Record<string, readonly number[]>;

type SiteFlag = keyof typeof flagSites;

const countryTests = {
  isMexico: Mexico,
  isMexicoWholesaler: MexicoWholesaler,
  isTurkey: Turkey,
  isPoland: Poland,
  isRussia: Russia,
  isArgentina: Argentina,
  isChile: Chile,
  isDominicanRepublic: DominicanRepublic,
} as const;

const removed = keysForFeatureRemoval;
const removalFlags = {
  dontUseTargetCheck: removed.dontUseTargetCheck,
  hideBadgeIcon: removed.hideBadgeIcon,
  hideCreditBlockWarning: removed.hideCreditBlockWarning,
  omitVatOnCheckoutProductCard: removed.omitVatOnCheckoutProductCard,
  pickyPointsStyle: removed.pickyPointsStyle,
  removeOrderHistoryOnlineFilter: removed.removeOrderHistoryOnlineFilter,
  removePrivacyPolicyObjectFromAuthRequest: removed.removePrivacyPolicyObjectFromAuthRequest,
  removeRightArrowButtonInVideo: removed.removeRightArrowButtonInVideo,
  hideDeliveryDate: removed.deliveryDate,
  omitDateForRejection: removed.omitDateForRejection,
  hideNegativePoints: removed.negativePoints,
  hideWalkThrough: removed.walkThroughToolTips,
  /** On where the user can't choose a language. */
  languageSelector: removed.LanguageSelector,
  /** On where push notifications are not used. */
  pushNotifications: removed.PushNotifications,
  isNotificationDisabled: removed.PushNotifications,
  isSMSDisable: removed.SMSPermission,

  // Not read yet, so changing them has no effect.
  removeNewCustomnRegistrationLayoutBackGround:
    removed.removeNewCustomnRegistrationLayoutBackGround,
} as const;

const added = keysForFeatureAddition;
const additionFlags = {
  isLegalPolicyFlowAvailable: added.legalPolicyFlow,
  isShowJiraValidationWarning: added.showJiraValidationWarning,
  isShowLegalPolicyMenu: added.legalPolicyFlow,
  showTaxId: added.showTaxId,
  useNewCheckoutTermsContentTag: added.useNewCheckoutTermsContentTag,
} as const;

/** One boolean for each entry of a table. Editors show the entry's comment wherever it is read. */
type FlagsOf<Table> = { readonly [Name in keyof Table]: boolean };

export type CountryFlags = FlagsOf<typeof flagSites> &
  FlagsOf<typeof countryTests> &
  FlagsOf<typeof removalFlags> &
  FlagsOf<typeof additionFlags>;

function mapTable<K extends string, V>(
  table: Readonly<Record<K, V>>,
  test: (value: V) => boolean,
): Record<K, boolean> {
  const entries = Object.entries(table) as [K, V][];
  return Object.fromEntries(entries.map(([name, value]) => [name, test(value)])) as Record<
    K,
    boolean
  >;
}

const records = new Map<string, CountryFlags>();

/**
 * Returns the flags of a country. In spite of its name this is a plain function, which reducers and
 * helpers also call. The result is cached by site.
 */
export function useFeatureFlags(siteId: SiteId, flagA = false, flagB = false): CountryFlags {
  const key = `${Number(siteId)}|${flagA}|${flagB}`;
  const cached = records.get(key);
  if (cached) return cached;
  const site = Number(siteId);
  const record: CountryFlags = {
    ...mapTable<SiteFlag, readonly number[]>(flagSites, (sites) => sites.includes(site)),
    ...mapTable<keyof typeof countryTests, number>(countryTests, (country) => country === site),
    ...mapTable<keyof typeof removalFlags, string>(removalFlags, (name) =>
      removeFeatureFromCountry(name, site),
    ),
    ...mapTable<keyof typeof additionFlags, string>(additionFlags, (name) =>
      addFeatureForCountry(name, site, flagA, flagB),
    ),
  };
  records.set(key, record);
  return record;
}

import type { LocalisedText, NumericText } from '#/types/common';
import type * as account from './endpoints/account';
import type * as activities from './endpoints/activities';
import type * as auth from './endpoints/auth';
import type * as cart from './endpoints/cart';
import type * as catalogue from './endpoints/catalogue';
import type * as content from './endpoints/content';
import type * as deliveries from './endpoints/deliveries';
import type * as notifications from './endpoints/notifications';
import type * as orders from './endpoints/orders';
import type * as payments from './endpoints/payments';
import type * as rewards from './endpoints/rewards';
import type * as shelfPhotos from './endpoints/shelf-photos';
import type * as smartOrder from './endpoints/smart-order';
import type * as support from './endpoints/support';
import type { SuccessResponse } from './response';

type Modules =
  | typeof account
  | typeof activities
  | typeof auth
  | typeof cart
  | typeof catalogue
  | typeof content
  | typeof deliveries
  | typeof notifications
  | typeof orders
  | typeof payments
  | typeof rewards
  | typeof shelfPhotos
  | typeof smartOrder
  | typeof support;

type Member<Value> = Value extends unknown ? Value[keyof Value] : never;

/** Without an index signature. */
type Declared<Fields> = {
  [Name in keyof Fields as string extends Name ? never : Name]: Fields[Name];
};

/**
 * All records of a value, however deep, or without `IsListed` only those in its lists. The depth is
 * limited since some contain themselves.
 */
type Records<Value, IsListed, Depth extends 0[] = []> = Depth['length'] extends 8
  ? never
  : Value extends readonly (infer Entry)[]
    ? Records<Entry, true, [...Depth, 0]>
    : Value extends object
      ?
          | (IsListed extends true ? Declared<Value> : never)
          | RecordsIn<Value, IsListed, [...Depth, 0]>
          | RecordsIn<Declared<Value>, IsListed, [...Depth, 0]>
      : never;

type RecordsIn<Fields, IsListed, Depth extends 0[]> = {
  [Name in keyof Fields]-?: Records<Fields[Name], IsListed, Depth>;
}[keyof Fields];

type BodyOf<Response> = Response extends SuccessResponse<infer Body> ? Body : never;

type RecordsOf<Call, IsListed> = Call extends (...parameters: never[]) => infer Response
  ? Records<BodyOf<Awaited<Response>>, IsListed>
  : never;

type KindOf<Value> = unknown extends Value
  ? 'other'
  : [Value] extends [string]
    ? 'text'
    : [Value] extends [number]
      ? 'number'
      : [Value] extends [NumericText]
        ? 'numeric text'
        : [Value] extends [readonly unknown[]]
          ? 'list'
          : [Value] extends [string | readonly unknown[]]
            ? 'text or list'
            : [Value] extends [string | LocalisedText]
              ? 'translations'
              : 'other';

type FieldsOf<Fields> = Fields extends unknown
  ? {
      [Name in keyof Fields]-?: [Name, KindOf<Exclude<Fields[Name], null | undefined>>];
    }[keyof Fields]
  : never;

type Field = FieldsOf<RecordsOf<Member<Member<Modules>>, true>>;
type FieldInList = FieldsOf<RecordsOf<Member<Member<Modules>>, false>>;

/** Several responses can have a field of the same name. */
type Common<Kind> = [Kind] extends ['text']
  ? 'text'
  : [Kind] extends ['number']
    ? 'number'
    : [Kind] extends ['number' | 'numeric text']
      ? 'numeric text'
      : [Kind] extends ['list']
        ? 'list'
        : [Kind] extends ['number' | 'list']
          ? 'number or list'
          : [Kind] extends ['text' | 'list' | 'text or list']
            ? 'text or list'
            : [Kind] extends ['text' | 'translations']
              ? 'translations'
              : never;

type KindOfName<Name, Fields> = Common<Extract<Fields, [Name, unknown]>[1]>;

/** The names that stand for a text, a number or a list wherever they occur in these fields. */
type FieldKinds<Fields extends [PropertyKey, unknown]> = {
  [Name in Fields[0] as [KindOfName<Name, Fields>] extends [never] ? never : Name]: KindOfName<
    Name,
    Fields
  >;
};

const text = 'text';
const number = 'number';
const numericText = 'numeric text';
const list = 'list';
const numberOrList = 'number or list';
const textOrList = 'text or list';
const translations = 'translations';

/**
 * The types of `endpoints`, as far as they are needed while the app runs. The compiler names each
 * field that is missing here.
 */
// biome-ignore format: one field a line would take hundreds
const kinds: FieldKinds<Field> = {
  accessList: list, actions: list, additionalImages: list, adjustments: list,
  alternateSubCategories: list, answers: list, attachment: list, brands: list, carouselData: list,
  categories: list, conditions: list, contact: list, counponInfo: list, customAddresses: list,
  DaysOfTheWeekUnavailable: list, deliveryData: list, deliveryDates: list, deliveryLocation: list,
  depositsData: list, depositsInfo: list, discountDetails: list, discounts: list, displayOn: list,
  errors: list, External: list, faqs: list, featureFlags: list, fields: list, gallery: list,
  giftProducts: list, highlightedDisplayCategories: list, imageArray: list,
  imageErrorResponses: list, images: list, Internal: list, issueTypes: list, items: list,
  keyValueOfintstring: list, layeredPricing: list, location: list, missingProducts: list,
  MonthlyPrizes: list, monthlyProgress: list, MonthlyRanking: list, notification: list,
  orders: list, orderTypes: list, parameters: list, prerequisiteParent: list, product: list,
  productGroupList: list, productIds: list, productList: list, products: list,
  productsCombinationData: list, promoCondition: list, promoFields: list, promoIds: list,
  promotionalDiscounts: list, promotionContent: list, reasons: list, relatedStore: list,
  section: list, sku: list, SliceSettings: list, subCategories: list, tasks: list,
  termsAccepted: list, tierTable: list, tin: list, visits: list, WeeklyPrizes: list,
  WeeklyRanking: list, WinnerOfPreviousMonth: list, WinnerOfPreviousWeek: list,
  accountCode: text, activeEndDate: text, activeStartDate: text, ActivitySlug: text,
  addressLine1: text, addressLine2: text, afhCustomerType: text, allProducts: text,
  alternateNumber: text, attachmentImage: text, attachmentUrl: text, authorizationDate: text,
  backgroundColor: text, baseUOM: text, beverageImage: text, block: text, brandImageUrl: text,
  buildingNumber: text, businessModelCode: text, businessModelType: text,
  buttonBackgroundColor: text, buttonTextColor: text, calculationType: text, cardBrand: text,
  cardLast4Digits: text, cardType: text, carouselImage: text, categoriesRuleMode: text,
  categoryImageUrl: text, clientSecret: text, closeDate: text, code: text, codeExpiredDate: text,
  companyName: text, conditionKey: text, conditionProduct: text, contentId: text,
  correctAnswer: text, country: text, created: text, createdDate: text, createdDateTime: text,
  creditBlock: text, creditEndDate: text, currency: text, customerId: text, cutoffDate: text,
  cutoffTime: text, date: text, dateUpdated: text, deviceSerial: text, discountTypeCode: text,
  DisplayEndDate: text, displayEndDate: text, DisplayStartDate: text, displayStartDate: text,
  DSchedStartTime: text, email: text, Empresa: text, EndDate: text, endDate: text, EndTime: text,
  enrolledJiraStatus: text, erpId: text, estimatedDeliveryDate: text, event_name: text,
  executionId: text, expirationDate: text, Explanation: text, filter_group_name: text,
  firstName: text, FromStoreUser: text, GameType: text, gtmuId: text, idAgreement: text,
  IdEmpresa: text, identifier: text, Image: text, image: text, imageBase64: text,
  imageCreatedAt: text, imageQualityIssue: text, ImageType: text, imageType: text, imageUrl: text,
  integrationType: text, invoiceDownloadUrl: text, invoiceFileName: text, ipAddress: text,
  issueLink: text, issueName: text, itemState: text, landingPage: text, lastAckType: text,
  lastName: text, lastOrderPaymentMethod: text, locale: text, locationType: text, LogoImage: text,
  loyaltyCoupon: text, loyaltyUrl: text, migrationStatus: text, mobile: text, month: text,
  msg: text, mustHaveTargetType: text, nextVisitDate: text, nickName: text, oktaStatus: text,
  orderCutOffTime: text, orderDate: text, orderNumber: text, orderStatus: text, orderType: text,
  originalDeclineErrorCode: text, originalErrorCode: text, overdueBlock: text, payerId: text,
  paymentId: text, paymentMethodId: text, paymentsTermCode: text,
  paymentTransactionCardLastFourDigits: text, paymentType: text, permissions: text, phone: text,
  phoneNumber: text, pointDisplay: text, pointStatus: text, postalCode: text, posterImage: text,
  productGroupImage: text, productGroupName: text, productPointsEligibleCategory: text,
  productsRuleMode: text, productType: text, profileImgUrl: text, progressLabel: text,
  publishableKey: text, pushNotificationPermission: text, Question: text, reasonName: text,
  recoveryToken: text, registrationId: text, responseMessage: text, rewardCode: text,
  rewardStatus: text, routeType: text, salesOrg: text, saleUnit: text, saleUomsCode: text,
  saleUomsName: text, secondLastName: text, signInOption: text, SliceColor: text, slug: text,
  smartOrderStatus: text, snackImage: text, socialId: text, split: text, StartDate: text,
  startDate: text, StartTime: text, state: text, stateToken: text, Status: text,
  statusMessage: text, storeId: text, storeName: text, subBrandImageUrl: text,
  subCategoryImageUrl: text, SubClase: text, submissionDate: text, subTitle: text,
  targetActiveEndDate: text, targetActiveStartDate: text, targetDisplayEndDate: text,
  targetEndDate: text, targetGoalStatus: text, targetImage: text, targetType: text,
  taskInstructionsImage: text, taskLastDatePhotoSubmission: text, taskStatus: text, taskType: text,
  taxAreaCode: text, taxId: text, testID: text, textColor: text, tierDescription: text,
  tierName: text, time: text, token: text, ToStoreUser: text, txnId: text, type: text,
  typeCode: text, uid: text, unit: text, unitType: text, updatedAt: text, updatedDateTime: text,
  Url: text, url: text, userCategoryType: text, userId: text, valueType: text, video: text,
  videoBannerURL: text, voucherCode: text,
  acceptedQuantity: number, achievedValue: number, alertDisplayCount: number, available: number,
  AvailableDailyLimit: number, basePriceValue: number, basePriceValueExternal: number,
  campaignMultiplier: number, conversionMulitplierToBase: number,
  conversionMultiplierToBase: number, converstionMultiplierToBase: number, coolerPurity: number,
  count: number, creditAvailable: number, creditLimit: number, creditLimitAmount: number,
  creditOverdue: number, creditUsage: number, creditUsedAmount: number, Days: number,
  deliveredPoints: number, depositPrice: number, depositQuantity: number, derivedIEPSTax: number,
  derivedTax: number, discountedBasePriceValue: number, discountedBasePriceValueExternal: number,
  discountedPrice: number, discountPercent: number, displayOrder: number, DisplayRank: number,
  displayRank: number, EndingPointBalance: number, engagement: number, estimatedPoints: number,
  externalMOA: number, externalMOUn: number, externalPointsEarned: number,
  fromAccountPoints: number, height: number, ieps: number, index: number, internalMOA: number,
  internalMOUn: number, internalPointsEarned: number, inventory: number, itemCount: number,
  limit: number, listPriceValue: number, listPriceValueExternal: number,
  listPriceValueWithTaxValue: number, listSellingPrice: number, loginPointsEarned: number,
  loyalty: number, maxPercentage: number, maxPoints: number, maxRedeemableCurrency: number,
  maxRedeemableRewardPercent: number, minAmount: number, minimumOrderAmount: number,
  minimumOrderQuantity: number, netPriceValue: number, netPriceValueExternal: number,
  orderCount: number, orderLimit: number, overdue: number, Point: number, pointAvailable: number,
  pointAwarded: number, points: number, pointsAwarded: number, pointsEarned: number,
  PointsPerCurrencyUnit: number, pointsToAwardRef: number, position: number, Price: number,
  priority: number, productCount: number, productVariety: number, promotionalPoint: number,
  quantityAvailable: number, quantityFulfilled: number, quota: number, rate: number,
  ratingValue: number, ratio: number, rejectedQuantity: number, returnMaximumQuantity: number,
  reward: number, rewardTypeCount: number, sizeId: number, sliceWon: number, sugarLevy: number,
  targetDurationInMonth: number, targetValue: number, taxRate: number, thresholdCompletion: number,
  tierAchieved: number, toAccountPoints: number, total: number, totalCount: number,
  totalItems: number, totalPointAvailable: number, totalPointAwarded: number, totalVisit: number,
  unitMultiplier: number, unreadCount: number, unusedTrevalovouchers: number, used: number,
  VAT: number, visitNumber: number, welcomePointsEarned: number, zorOrderCount: number,
  actualAmount: numericText, actualTargetAmountPercentage: numericText, amount: numericText,
  applicableQty: numericText, average: numericText, Budget: numericText, buy_qty: numericText,
  currentSpendAmount: numericText, deliveryPrice: numericText, dollarSpend: numericText,
  dollarTarget: numericText, estimatedPointsToAllocate: numericText, finalNetPrice: numericText,
  finalPrice: numericText, fixed_discount: numericText, fixedPercentDiscount: numericText,
  hasMoreThanBeverage: numericText, max_allowed_items: numericText, maxAllowPoint: numericText,
  maxPointsAwarded: numericText, minThreshold: numericText, minThresholdPercentage: numericText,
  multiplier: numericText, percent: numericText, percentageDiscount: numericText,
  point: numericText, pointsToAward: numericText, pointsToEarn: numericText,
  purchaseAmount: numericText, qty: numericText, quantity: numericText, reward_qty: numericText,
  rewardDiscountAmount: numericText, rewardPoints: numericText, subTotal: numericText,
  subtotal: numericText, SuggestedUnits: numericText, suggestedUnits: numericText,
  targetAmount: numericText, targetSpendAmount: numericText, totalNetPrice: numericText,
  totalPrice: numericText, totalTax: numericText, unitPrice: numericText,
  tax: numberOrList,
  categoryType: textOrList, city: textOrList, district: textOrList, imageURL: textOrList,
  province: textOrList, rewardType: textOrList, tags: textOrList, thumbnailImage: textOrList,
  additionalInfo: translations, brand: translations, brandName: translations,
  cancellationReason: translations, categoryName: translations, childCategoryName: translations,
  color: translations, content: translations, contentWithTags: translations,
  Description: translations, description: translations, design: translations,
  dimensions: translations, displayName: translations, displayNameObj: translations,
  displaySize: translations, displaySizeObj: translations, displayText: translations,
  excerpt: translations, HowToPlayRule: translations, imageObject: translations,
  imageText: translations, LogoDescription: translations, longDescription: translations,
  mainCategory: translations, message: translations, metaData: translations,
  operation_response: translations, package: translations, Paragraphheaders1: translations,
  Paragraphheaders2: translations, paymentMethodCodeTitle: translations, question: translations,
  ratingText: translations, routeTypeName: translations, shortDescription: translations,
  shortTitle: translations, size: translations, SliceText: translations, subBrand: translations,
  subCategory: translations, subCategoryName: translations, Subtextunderparagraph1: translations,
  Subtextunderparagraph2: translations, targetDescription: translations,
  targetDetailWithTags: translations, targetName: translations, taskDescription: translations,
  taskInstructions: translations, taskName: translations, taskThresholdDescription: translations,
  taskTitle: translations, terms: translations, thumbnail: translations, Title: translations,
  title: translations, videoButtonText: translations, videoText: translations, weight: translations,
};

/** Fields that only records outside of lists use for something else as well. */
type KindsInLists = {
  [Name in keyof FieldKinds<FieldInList> as FieldKinds<FieldInList>[Name] extends KindOfName<
    Name,
    Field
  >
    ? never
    : Name]: FieldKinds<FieldInList>[Name];
};

const kindsInLists: KindsInLists = {
  city: text,
  deliveryDate: text,
  description: text,
  district: text,
  payerLevel: text,
  province: text,
  rewardType: text,
  status: text,
  statusCode: text,
  threshold: text,
};

export type FieldKind =
  'text' | 'number' | 'numeric text' | 'list' | 'number or list' | 'text or list' | 'translations';

export const fieldKinds: ReadonlyMap<string, FieldKind> = new Map(Object.entries(kinds));

/** The same for records in lists. */
export const listedFieldKinds: ReadonlyMap<string, FieldKind> = new Map([
  ...fieldKinds,
  ...Object.entries(kindsInLists),
]);

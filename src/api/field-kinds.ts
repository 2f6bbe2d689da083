import type { LocalisedText } from '#/types/common';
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
 * All records in the lists of a value, however deep. The depth is limited since some contain
 * themselves.
 */
type Listed<Value, IsListed = false, Depth extends 0[] = []> = Depth['length'] extends 8
  ? never
  : Value extends readonly (infer Entry)[]
    ? Listed<Entry, true, [...Depth, 0]>
    : Value extends object
      ?
          | (IsListed extends true ? Declared<Value> : never)
          | ListedIn<Value, IsListed, [...Depth, 0]>
          | ListedIn<Declared<Value>, IsListed, [...Depth, 0]>
      : never;

type ListedIn<Fields, IsListed, Depth extends 0[]> = {
  [Name in keyof Fields]-?: Listed<Fields[Name], IsListed, Depth>;
}[keyof Fields];

type BodyOf<Response> = Response extends SuccessResponse<infer Body> ? Body : never;

type RecordsOf<Call> = Call extends (...parameters: never[]) => infer Response
  ? Listed<BodyOf<Awaited<Response>>>
  : never;

type KindOf<Value> = unknown extends Value
  ? 'other'
  : [Value] extends [string]
    ? 'text'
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

type Field = FieldsOf<RecordsOf<Member<Member<Modules>>>>;

/** Several responses can have a field of the same name. */
type Common<Kind> = [Kind] extends ['text']
  ? 'text'
  : [Kind] extends ['list']
    ? 'list'
    : [Kind] extends ['text' | 'list' | 'text or list']
      ? 'text or list'
      : [Kind] extends ['text' | 'translations']
        ? 'translations'
        : never;

type KindOfName<Name> = Common<Extract<Field, [Name, unknown]>[1]>;

/** The fields of listed records that are a list or a text wherever they occur. */
type FieldKinds = {
  [Name in Field[0] as [KindOfName<Name>] extends [never] ? never : Name]: KindOfName<Name>;
};

const text = 'text';
const list = 'list';
const textOrList = 'text or list';
const translations = 'translations';

/**
 * The types of `endpoints`, as far as they are needed while the app runs. The compiler names each
 * field that is missing here.
 */
// biome-ignore format: one field a line would take hundreds
const kinds: FieldKinds = {
  accessList: list, actions: list, additionalImages: list, adjustments: list,
  alternateSubCategories: list, answers: list, attachment: list, carouselData: list,
  categories: list, conditions: list, DaysOfTheWeekUnavailable: list, deliveryLocation: list,
  depositsData: list, depositsInfo: list, discountDetails: list, discounts: list, displayOn: list,
  faqs: list, fields: list, gallery: list, giftProducts: list, imageArray: list,
  imageErrorResponses: list, images: list, items: list, layeredPricing: list, location: list,
  missingProducts: list, monthlyProgress: list, orderTypes: list, parameters: list,
  prerequisiteParent: list, product: list, productGroupList: list, productIds: list,
  productList: list, products: list, productsCombinationData: list, promoCondition: list,
  promoFields: list, promotionalDiscounts: list, reasons: list, relatedStore: list, section: list,
  SliceSettings: list, subCategories: list, tasks: list, tierTable: list, visits: list,
  accountCode: text, activeEndDate: text, activeStartDate: text, ActivitySlug: text,
  addressLine1: text, addressLine2: text, afhCustomerType: text, attachmentImage: text,
  attachmentUrl: text, backgroundColor: text, baseUOM: text, brandImageUrl: text,
  buildingNumber: text, businessModelCode: text, businessModelType: text,
  buttonBackgroundColor: text, buttonTextColor: text, calculationType: text, cardType: text,
  carouselImage: text, categoriesRuleMode: text, categoryImageUrl: text, categoryType: text,
  city: text, closeDate: text, code: text, companyName: text, conditionKey: text,
  conditionProduct: text, contentId: text, correctAnswer: text, country: text, created: text,
  createdDate: text, createdDateTime: text, creditBlock: text, creditEndDate: text,
  cutoffDate: text, cutoffTime: text, date: text, deliveryDate: text, description: text,
  deviceSerial: text, discountTypeCode: text, DisplayEndDate: text, displayEndDate: text,
  DisplayStartDate: text, displayStartDate: text, district: text, DSchedStartTime: text,
  Empresa: text, EndDate: text, endDate: text, EndTime: text, enrolledJiraStatus: text, erpId: text,
  estimatedDeliveryDate: text, event_name: text, executionId: text, expirationDate: text,
  Explanation: text, filter_group_name: text, FromStoreUser: text, GameType: text, gtmuId: text,
  idAgreement: text, IdEmpresa: text, identifier: text, Image: text, image: text, imageBase64: text,
  imageCreatedAt: text, imageQualityIssue: text, ImageType: text, imageType: text, imageUrl: text,
  ipAddress: text, issueLink: text, issueName: text, itemState: text, landingPage: text,
  lastAckType: text, lastOrderPaymentMethod: text, locale: text, locationType: text,
  LogoImage: text, loyaltyCoupon: text, loyaltyUrl: text, mobile: text, month: text,
  mustHaveTargetType: text, nextVisitDate: text, nickName: text, orderCutOffTime: text,
  orderDate: text, orderNumber: text, orderStatus: text, orderType: text, overdueBlock: text,
  payerId: text, payerLevel: text, paymentsTermCode: text,
  paymentTransactionCardLastFourDigits: text, permissions: text, phoneNumber: text,
  pointDisplay: text, pointStatus: text, postalCode: text, posterImage: text,
  productGroupImage: text, productGroupName: text, productsRuleMode: text, productType: text,
  progressLabel: text, province: text, Question: text, reasonName: text, rewardCode: text,
  rewardStatus: text, rewardType: text, routeType: text, salesOrg: text, saleUnit: text,
  saleUomsCode: text, saleUomsName: text, SliceColor: text, slug: text, socialId: text, split: text,
  StartDate: text, startDate: text, StartTime: text, state: text, Status: text, status: text,
  statusCode: text, statusMessage: text, storeId: text, storeName: text, subBrandImageUrl: text,
  subCategoryImageUrl: text, SubClase: text, submissionDate: text, subTitle: text,
  targetActiveEndDate: text, targetActiveStartDate: text, targetDisplayEndDate: text,
  targetEndDate: text, targetGoalStatus: text, targetImage: text, targetType: text,
  taskInstructionsImage: text, taskLastDatePhotoSubmission: text, taskStatus: text, taskType: text,
  taxAreaCode: text, taxId: text, testID: text, textColor: text, threshold: text, time: text,
  ToStoreUser: text, type: text, typeCode: text, uid: text, unit: text, unitType: text,
  updatedAt: text, updatedDateTime: text, Url: text, url: text, userCategoryType: text,
  valueType: text, video: text, videoBannerURL: text, voucherCode: text,
  imageURL: textOrList, tags: textOrList, thumbnailImage: textOrList,
  additionalInfo: translations, brand: translations, brandName: translations,
  cancellationReason: translations, categoryName: translations, childCategoryName: translations,
  color: translations, contentWithTags: translations, Description: translations,
  design: translations, dimensions: translations, displayName: translations,
  displayNameObj: translations, displaySize: translations, displaySizeObj: translations,
  displayText: translations, excerpt: translations, HowToPlayRule: translations,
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

export type FieldKind = FieldKinds[keyof FieldKinds];

export const fieldKinds: ReadonlyMap<string, FieldKind> = new Map(Object.entries(kinds));

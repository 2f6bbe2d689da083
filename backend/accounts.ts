import {
  ContentTag,
  type CountryName,
  JiraStatus,
  PaymentTermCode,
  ProductsType,
  permissions,
  SignInOption,
  WareHousesType,
} from '../src/constants';
import type { CustomerRecord } from '../src/types/account';
import type { StoreRecord } from '../src/types/stores';
import { acceptAllDocuments } from './content/legal';

export const demoPassword = 'Trevalo2026!';
/** The one-time code of every message that a real service would send. */
export const demoCode = '123456';
/** Prefix and suffix that sign-in names add to an e-mail address or a phone number. */
export const userPrefix = 'demo.';
export const phoneSuffix = '@phone.trevalo.example';

export interface DemoUser {
  id: string;
  phone: string;
  email: string;
  password: string;
  formerPasswords: string[];
  /** Wrong passwords since the last successful sign-in. Five of them lock the user. */
  failedSignIns: number;
  customer: CustomerRecord;
}

const allAccess = {
  all_products: true,
  rewards_catalogue: true,
  offers: true,
  promotions: true,
  easy_order: true,
  favorites: true,
  games: true,
  sell_more: true,
  surveys: true,
  videos: true,
  targets: true,
  login_points: true,
};

export type StoreDraft = Partial<StoreRecord> & { storeId: string; storeName: string };

export function createStore(store: StoreDraft): StoreRecord {
  return {
    name: store.storeName,
    permissions: permissions.CEDO,
    accessList: [allAccess],
    points: 2450,
    pointsSummary: { loyalty: 1900, engagement: 550 },
    paymentsTermCode: PaymentTermCode.CREDIT,
    Days: 30,
    paymentMethodCodeTitle: { en: '30 days' },
    salesOrg: 'T100',
    routeType: '1',
    showCredit: true,
    creditBlock: 'no',
    salesBlockStatus: false,
    orderProgressStatus: true,
    returnAllowed: true,
    surveyCompleted: true,
    enrolledJiraStatus: JiraStatus.Done,
    location: [{ locationId: 'AKL1', locationType: WareHousesType.INTERNAL }],
    userCategoryType: ProductsType.SNACKS_BEVERAGES,
    ...store,
  };
}

interface Person {
  id: string;
  firstName: string;
  lastName: string;
  phone: string;
  email: string;
  stores: StoreRecord[];
}

export function createUser({ id, stores, ...person }: Person): DemoUser {
  return {
    id,
    phone: person.phone,
    email: person.email,
    password: demoPassword,
    formerPasswords: [],
    failedSignIns: 0,
    customer: {
      ...person,
      id,
      userId: person.phone + phoneSuffix,
      signInOption: SignInOption.PHONE,
      contact: stores,
      termsAccepted: acceptAllDocuments(),
      consent: { pushNotification: true, emailNotification: true, smsNotification: true },
      preferences: { smsPermission: true, emailPermission: true, pushNotificationPermission: '' },
      customAddresses: [],
      showOnBoardingScreen: false,
      shouldSendNotificationReminder: false,
    },
  };
}

const country = 'New Zealand';

const firstPhone = '0211234567';

/**
 * Creates a user for each possible result of a sign-in. The first one is printed when the backend
 * starts.
 */
export function createUsers(): DemoUser[] {
  const mia = createUser({
    id: 'C1001',
    firstName: 'Mia',
    lastName: 'Walker',
    phone: firstPhone,
    email: 'mia@harbourdairy.example',
    stores: [
      createStore({
        storeId: '500120',
        default: true,
        storeName: 'Harbour Street Dairy',
        companyName: 'Harbour Street Dairy Ltd',
        taxId: '094120337',
        mobile: firstPhone,
        postalCode: '1010',
        addresses: { addressLine1: '18 Harbour Street', city: 'Auckland', country },
        location: [
          { locationId: 'AKL1', locationType: WareHousesType.INTERNAL },
          { locationId: 'AKL7', locationType: WareHousesType.EXTERNAL },
        ],
      }),
      createStore({
        storeId: '500121',
        storeName: 'Beach Road Superette',
        companyName: 'Harbour Street Dairy Ltd',
        taxId: '094120337',
        mobile: firstPhone,
        points: 830,
        pointsSummary: { loyalty: 700, engagement: 130 },
        postalCode: '0622',
        addresses: { addressLine1: '204 Beach Road', city: 'Takapuna', country },
      }),
    ],
  });
  const tane = createUser({
    id: 'C1002',
    firstName: 'Tane',
    lastName: 'Rewi',
    phone: '0212223334',
    email: 'tane@cornerstop.example',
    stores: [
      createStore({
        storeId: '500340',
        default: true,
        storeName: 'Corner Stop',
        taxId: '077310554',
        mobile: '0212223334',
        postalCode: '6011',
        addresses: { addressLine1: '3 Cuba Street', city: 'Wellington', country },
      }),
    ],
  });

  const createOther = (number: number, lastName: string, store: Partial<StoreRecord> = {}) =>
    createUser({
      id: `C${1002 + number}`,
      firstName: 'Sam',
      lastName,
      phone: `021000000${number}`,
      email: `${lastName.toLowerCase()}@trevalo.example`,
      stores: [
        createStore({
          storeId: `50090${number}`,
          default: true,
          storeName: `${lastName} Store`,
          ...store,
        }),
      ],
    });
  const locked = createOther(1, 'Locked');
  locked.failedSignIns = 5;
  const withoutRights = createOther(2, 'Norights', { permissions: 'NONE' });
  const unverified = createOther(3, 'Unverified', { enrolledJiraStatus: null });
  // This user has accepted the terms and conditions before their last change.
  const outdated = createOther(4, 'Terms');
  const terms = outdated.customer.termsAccepted?.find(
    ({ contentId }) => contentId === ContentTag.TERMS_AND_CONDITION_ID,
  );
  if (terms) terms.version_number = Number(terms.version_number) - 1;

  return [mia, tane, locked, withoutRights, unverified, outdated];
}

/** Returns the e-mail address or phone number in a sign-in name, without prefix and suffix. */
export function getPlainName(name: string): string {
  const start = name.startsWith(userPrefix) ? userPrefix.length : 0;
  return name.slice(start).replace(phoneSuffix, '').trim().toLowerCase();
}

/** In countries where all phone numbers start with 9, such as Russia, the demo's numbers do too. */
const fitPhone = (country: CountryName, phone: string) =>
  country === 'Russia' ? phone.replace(/^0/, '9') : phone;

export const getFirstPhone = (country: CountryName) => fitPhone(country, firstPhone);

export function fitStorePhone(country: CountryName, store: StoreRecord): StoreRecord {
  return { ...store, mobile: store.mobile && fitPhone(country, store.mobile) };
}

export function fitPhones(country: CountryName, user: DemoUser): DemoUser {
  const phone = fitPhone(country, user.phone);
  const contact = user.customer.contact?.map((store) => fitStorePhone(country, store));
  return {
    ...user,
    phone,
    customer: { ...user.customer, phone, userId: phone + phoneSuffix, contact },
  };
}

export function findUser(users: DemoUser[], name: string): DemoUser | undefined {
  const plain = getPlainName(name);
  return users.find(({ email, phone }) => [email, phone].includes(plain));
}

import { type CountryName, permissions, SignInOption, WareHousesType } from '../src/constants';
import type { StoreRecord } from '../src/state/store/types';
import type { CustomerRecord } from '../src/state/user/types';

export const demoPassword = 'Trevalo2026!';
/** The one-time code of every message that a real service would send. */
export const demoCode = '123456';
/** What sign-in names have before and after an e-mail address or a phone number. */
export const userPrefix = 'demo.';
export const phoneSuffix = '@phone.trevalo.example';

export interface DemoUser {
  id: string;
  phone: string;
  email: string;
  password: string;
  /** Wrong passwords since the last good one; five of them lock the user. */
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

function createStore(store: Partial<StoreRecord> & { storeId: string }): StoreRecord {
  return {
    permissions: permissions.CEDO,
    accessList: [allAccess],
    points: 2450,
    pointsSummary: { loyalty: 1900, engagement: 550 },
    paymentsTermCode: 'Z030',
    Days: 30,
    salesOrg: 'NZ01',
    showCredit: true,
    returnAllowed: true,
    enrolledJiraStatus: 'Done',
    ...store,
  };
}

const harbour = createStore({
  storeId: '500120',
  default: true,
  storeName: 'Harbour Street Dairy',
  companyName: 'Harbour Street Dairy Ltd',
  taxId: '094120337',
  mobile: '0211234567',
  postalCode: '1010',
  addresses: { addressLine1: '18 Harbour Street', city: 'Auckland', country: 'New Zealand' },
  location: [
    { locationId: 'AKL1', locationType: WareHousesType.INTERNAL },
    { locationId: 'AKL7', locationType: WareHousesType.EXTERNAL },
  ],
});

const beach = createStore({
  storeId: '500121',
  storeName: 'Beach Road Superette',
  companyName: 'Harbour Street Dairy Ltd',
  taxId: '094120337',
  mobile: '0211234567',
  points: 830,
  pointsSummary: { loyalty: 700, engagement: 130 },
  postalCode: '0622',
  addresses: { addressLine1: '204 Beach Road', city: 'Takapuna', country: 'New Zealand' },
  location: [{ locationId: 'AKL1', locationType: WareHousesType.INTERNAL }],
});

interface Person {
  id: string;
  firstName: string;
  lastName: string;
  phone: string;
  email: string;
  stores: StoreRecord[];
}

function createUser({ id, stores, ...person }: Person, more: Partial<DemoUser> = {}): DemoUser {
  return {
    id,
    phone: person.phone,
    email: person.email,
    password: demoPassword,
    failedSignIns: 0,
    customer: {
      ...person,
      id,
      userId: person.phone + phoneSuffix,
      signInOption: SignInOption.PHONE,
      contact: stores,
      termsAccepted: [
        { contentId: 'terms-and-conditions', version_number: 3 },
        { contentId: 'privacy-policy', version_number: 2 },
      ],
      consent: { pushNotification: true, emailNotification: true, smsNotification: true },
      showOnBoardingScreen: false,
    },
    ...more,
  };
}

/** Somebody for each way that a sign-in can go. The first is the one that `npm start` names. */
export function createUsers(_country: CountryName): DemoUser[] {
  return [
    createUser({
      id: 'C1001',
      firstName: 'Mia',
      lastName: 'Walker',
      phone: '0211234567',
      email: 'mia@harbourdairy.example',
      stores: [structuredClone(harbour), structuredClone(beach)],
    }),
    createUser({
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
          addresses: { addressLine1: '3 Cuba Street', city: 'Wellington', country: 'New Zealand' },
          location: [{ locationId: 'WLG1', locationType: WareHousesType.INTERNAL }],
        }),
      ],
    }),
    createUser(
      {
        id: 'C1003',
        firstName: 'Lena',
        lastName: 'Locked',
        phone: '0210000001',
        email: 'locked@trevalo.example',
        stores: [createStore({ storeId: '500901', default: true, storeName: 'Locked Store' })],
      },
      { failedSignIns: 5 },
    ),
    createUser({
      id: 'C1004',
      firstName: 'Noah',
      lastName: 'Norights',
      phone: '0210000002',
      email: 'norights@trevalo.example',
      stores: [
        createStore({
          storeId: '500902',
          default: true,
          storeName: 'Closed Store',
          permissions: 'NONE',
        }),
      ],
    }),
    createUser({
      id: 'C1005',
      firstName: 'Vera',
      lastName: 'Unverified',
      phone: '0210000003',
      email: 'unverified@trevalo.example',
      stores: [
        createStore({
          storeId: '500903',
          default: true,
          storeName: 'Unverified Store',
          enrolledJiraStatus: null,
        }),
      ],
    }),
    createUser({
      id: 'C1006',
      firstName: 'Theo',
      lastName: 'Terms',
      phone: '0210000004',
      email: 'terms@trevalo.example',
      stores: [createStore({ storeId: '500904', default: true, storeName: 'Old Terms Store' })],
    }),
  ].map((user) => {
    if (user.id === 'C1006') user.customer.termsAccepted = [];
    return user;
  });
}

/** The user behind a sign-in name: an e-mail or a phone number, with or without prefix and suffix. */
export function findUser(users: DemoUser[], name: string): DemoUser | undefined {
  const plain = name.replace(userPrefix, '').replace(phoneSuffix, '').trim().toLowerCase();
  return users.find((user) => user.phone === plain || user.email === plain);
}

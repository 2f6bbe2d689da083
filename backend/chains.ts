import type { StoreRecord } from '../src/types/stores';
import { createStore, createUser, type DemoUser } from './accounts';

const country = 'New Zealand';

/** Four stores, of which one is being checked and one was turned down. */
const hanasStores = [
  ['500401', 'Riverside Dairy', 'Hamilton', '3204'],
  ['500402', 'Riverside Grill', 'Hamilton', '3204'],
  ['500403', 'Lakeview Minimart', 'Rotorua', '3010'],
  ['500404', 'Geyser Snacks', 'Rotorua', '3010'],
] as const;

/** Tax numbers are checked separately, so these stores have their own ones. */
const checks: Partial<Record<string, Partial<StoreRecord>>> = {
  '500403': {
    taxId: '086310443',
    enrolledJiraStatus: 'In progress',
    issueLink: 'https://help.trevalo.example/T-4031',
  },
  '500404': { taxId: '086310444', enrolledJiraStatus: null, issueLink: null },
};

const names = ['Kōwhai', 'Tūī', 'Pōhutukawa', 'Harbour', 'Station', 'Hilltop', 'Café René', 'Rātā'];
const kinds = ['Dairy', 'Superette', 'Corner', 'Kiosk', 'Minimart'];
const towns = ['Auckland', 'Whangārei', 'Tauranga', 'Napier', 'Nelson'];
const chainLength = 200;

/** The stores of a chain, no two of which have the same name. */
function createChain(): StoreRecord[] {
  return Array.from({ length: chainLength }, (_, index) => {
    const name = names[index % names.length];
    const kind = kinds[Math.floor(index / names.length) % kinds.length];
    const branch = Math.floor(index / (names.length * kinds.length)) + 1;
    return createStore({
      storeId: String(510_001 + index),
      default: index === 0,
      storeName: `${name} ${kind} ${branch}`,
      taxId: '091552008',
      mobile: '0214445555',
      points: 100 + index * 10,
      postalCode: String(1010 + index),
      addresses: {
        addressLine1: `${index + 1} Queen Street`,
        city: towns[index % towns.length],
        country,
      },
    });
  });
}

/** Owners of more stores than a phone shows at a time. */
export function createChainOwners(): DemoUser[] {
  const hana = createUser({
    id: 'C1011',
    firstName: 'Hana',
    lastName: 'Parata',
    phone: '0213334444',
    email: 'hana@riverside.example',
    stores: hanasStores.map(([storeId, storeName, city, postalCode], index) =>
      createStore({
        storeId,
        storeName,
        default: index === 0,
        taxId: '086310442',
        mobile: '0213334444',
        postalCode,
        addresses: { addressLine1: `${index + 5} River Road`, city, country },
        ...checks[storeId],
      }),
    ),
  });
  const wiremu = createUser({
    id: 'C1012',
    firstName: 'Wiremu',
    lastName: 'Ngata',
    phone: '0214445555',
    email: 'wiremu@twohundred.example',
    stores: createChain(),
  });
  return [hana, wiremu];
}

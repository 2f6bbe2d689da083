import { GetDefaultStore } from '#/state/store/helpers';
import type { CustomerRecord } from '#/types/account';
import type { StoreAddress, StoreRecord } from '#/types/stores';

const isFilled = (text: string | undefined): text is string =>
  // Some servers send a postal code as a number.
  Boolean(text && String(text).trim());

/**
 * Returns the postal address with one line for each part. Only the country has no separator after
 * it.
 */
export function getAddress(
  address: StoreAddress | undefined,
  postalCode: string | undefined,
  separator = '\n',
): string {
  const { addressLine1, addressLine2, buildingNumber, province, district, state, city, country } =
    address ?? {};
  const parts = [
    addressLine1,
    addressLine2,
    String(buildingNumber ?? ''),
    province,
    district,
    state,
    postalCode,
    city,
  ];
  const lines = parts.filter(isFilled).map((part) => part + separator);
  return [...lines, isFilled(country) ? country : ''].join('');
}

/** The short address. Without a first line it begins with the separator. */
export function getStoreAddress(
  { addressLine1, addressLine2, city }: StoreAddress,
  postalCode: string | undefined,
  separator = '\n',
): string {
  const rest = [addressLine2, city, postalCode].filter(isFilled).map((part) => separator + part);
  return [isFilled(addressLine1) ? addressLine1 : '', ...rest].join('');
}

function getFullName({ firstName, lastName }: CustomerRecord): string | undefined {
  return firstName ? `${firstName} ${lastName ?? ''}` : lastName || undefined;
}

const withLabel = (store: StoreRecord) => ({
  ...store,
  label: store.name,
  address: getAddress(store.addresses, store.postalCode),
});

/** Adds to each of the user's stores the label and the address that lists show. */
export function GetUserWithUpdatedStore<User extends CustomerRecord>(user: User) {
  return { ...user, contact: user.contact?.map(withLabel) };
}

/** Returns the signed-in user's data as screens show it. */
export function GetUser(customer: CustomerRecord | undefined) {
  if (!customer) return undefined;
  const [userIdMobile] = (customer.userId ?? '').split('@');
  const defaultContact = GetDefaultStore(customer.contact);
  const defaultMobile = customer.phone || defaultContact?.mobile || userIdMobile;
  return GetUserWithUpdatedStore({
    ...customer,
    fullName: getFullName(customer),
    userIdMobile,
    defaultMobile,
    /** The user's phone number. Users who sign in with an e-mail address have none in their id. */
    contactMobile: /^\d+$/.test(userIdMobile ?? '') ? userIdMobile : defaultMobile,
    defaultContact,
  });
}

export function getMailIUrlForUser(email: string, subject: string): string {
  return `mailto:${email}?subject=${subject}`;
}

import {
  addFeatureForCountry,
  getIdWithSeperator,
  getStoreAddress,
  getStoreCompleteAddress,
  keysForFeatureAddition,
  type SiteId,
} from '#/constants';
import type { StoreRecord } from '#/state/store/types';

const { showTaxId, storeIdNotDisplay } = keysForFeatureAddition;

/** Address and number, as the cards of stores have them. */
export function getCardLine(store: StoreRecord, siteId: SiteId): string {
  const { storeId, postalCode, addresses } = store;
  const address = getStoreCompleteAddress(postalCode, addresses, siteId).trim();
  const isIdShown = !addFeatureForCountry(storeIdNotDisplay, siteId);
  const isTaxIdShown = addFeatureForCountry(showTaxId, siteId);
  const line = [address, isIdShown && storeId].filter(Boolean).join(', ');
  return line + getIdWithSeperator(storeId, address, isTaxIdShown, isIdShown, ' • ');
}

/** The same for the choice after a sign-in. */
export function getSelectorLine(store: StoreRecord, siteId: SiteId): string {
  const { storeId, postalCode, addresses } = store;
  const address = getStoreAddress(postalCode, addresses, siteId).trim();
  return address + getIdWithSeperator(storeId, address, addFeatureForCountry(showTaxId, siteId));
}

/** Two letters for a store without a picture: of its first and last word, or of its only one. */
export function getInitials(name = ''): string {
  const words = name.trim().split(/\s+/);
  const [first = ''] = words;
  const last = words.at(-1) ?? '';
  const letters = words.length > 1 ? first.slice(0, 1) + last.slice(0, 1) : first.slice(0, 2);
  return letters.toUpperCase();
}

import { DeepLinkScheme } from '#/constants';

export type AddressKind = 'web' | 'contact' | 'own' | 'app' | 'blocked';

const kinds: Partial<Record<string, AddressKind>> = {
  'http:': 'web',
  'https:': 'web',
  'mailto:': 'contact',
  'tel:': 'contact',
  'sms:': 'contact',
  [`${DeepLinkScheme.Consumer}:`]: 'own',
  // These schemes run or read something instead of opening a page or an app.
  'javascript:': 'blocked',
  'vbscript:': 'blocked',
  'data:': 'blocked',
  'blob:': 'blocked',
  'file:': 'blocked',
  'filesystem:': 'blocked',
  'content:': 'blocked',
  'intent:': 'blocked',
  'about:': 'blocked',
  'view-source:': 'blocked',
};

/** Returns how an address is opened. Unknown schemes belong to other installed apps. */
export function getAddressKind(address: string): AddressKind {
  // Browsers ignore spaces and control characters in and before a scheme.
  const plain = Array.from(address)
    .filter((character) => character > ' ')
    .join('');
  const scheme = /^[a-z][a-z0-9+.-]*:/i.exec(plain)?.[0].toLowerCase();
  return scheme === undefined ? 'blocked' : (kinds[scheme] ?? 'app');
}

/**
 * True for the app's deep links. The redirect of a sign-in page has the same scheme, but isn't one.
 */
export function isOwnLink(address: string | null): address is string {
  return address?.startsWith(`${DeepLinkScheme.Consumer}://`) === true;
}

export function createBlockedLinkError(address: string): Error {
  return new Error(`This kind of address is not opened: ${address.slice(0, 40)}`);
}

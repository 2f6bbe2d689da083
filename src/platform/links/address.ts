import { DeepLinkScheme } from '#/constants';

export type AddressKind = 'web' | 'contact' | 'own' | 'app' | 'refused';

const kinds: Partial<Record<string, AddressKind>> = {
  'http:': 'web',
  'https:': 'web',
  'mailto:': 'contact',
  'tel:': 'contact',
  'sms:': 'contact',
  [`${DeepLinkScheme.Consumer}:`]: 'own',
  // What runs or reads something instead of opening a page or an app.
  'javascript:': 'refused',
  'vbscript:': 'refused',
  'data:': 'refused',
  'blob:': 'refused',
  'file:': 'refused',
  'filesystem:': 'refused',
  'content:': 'refused',
  'intent:': 'refused',
  'about:': 'refused',
  'view-source:': 'refused',
};

/** Which way an address is opened. Any other scheme belongs to another installed app. */
export function getAddressKind(address: string): AddressKind {
  // Browsers overlook blanks and control characters in and before a scheme.
  const plain = Array.from(address)
    .filter((character) => character > ' ')
    .join('');
  const scheme = /^[a-z][a-z0-9+.-]*:/i.exec(plain)?.[0].toLowerCase();
  return scheme === undefined ? 'refused' : (kinds[scheme] ?? 'app');
}

/** The end of a sign-in page comes back under the same scheme, but is nobody's link. */
export function isOwnLink(address: string | null): address is string {
  return address?.startsWith(`${DeepLinkScheme.Consumer}://`) === true;
}

export function refuse(address: string): Error {
  return new Error(`This kind of address is not opened: ${address.slice(0, 40)}`);
}

import { type AddressKind, createBlockedLinkError, getAddressKind } from './address';
import type { Links } from './types';

const listeners = new Set<(link: string) => void>();

const open: Record<AddressKind, (address: string) => void> = {
  web: (address) => window.open(address, '_blank', 'noopener'),
  contact: (address) => window.location.assign(address),
  // On a phone the system returns the app's own links to the app; in a browser this has to be done
  // here.
  own: (address) => {
    for (const listener of [...listeners]) listener(address);
  },
  app: (address) => window.location.assign(address),
  blocked: (address) => {
    throw createBlockedLinkError(address);
  },
};

export const links: Links = {
  // The page's address is never a deep link.
  getInitial: async () => undefined,
  onLink(listener) {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
  // Browsers don't reveal which apps are installed.
  canOpen: async (address) => !['app', 'blocked'].includes(getAddressKind(address)),
  open: async (address) => open[getAddressKind(address)](address),
};

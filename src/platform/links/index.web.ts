import { type AddressKind, getAddressKind, refuse } from './address';
import type { Links } from './types';

const listeners = new Set<(link: string) => void>();

const open: Record<AddressKind, (address: string) => void> = {
  web: (address) => window.open(address, '_blank', 'noopener'),
  contact: (address) => window.location.assign(address),
  // A phone hands the app's own links back to the app; here nobody else would.
  own: (address) => {
    for (const listener of [...listeners]) listener(address);
  },
  app: (address) => window.location.assign(address),
  refused: (address) => {
    throw refuse(address);
  },
};

export const links: Links = {
  // The address of the page is none of the app's own links.
  getInitial: async () => undefined,
  onLink(listener) {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
  // A browser doesn't tell which apps are installed beside it.
  canOpen: async (address) => !['app', 'refused'].includes(getAddressKind(address)),
  open: async (address) => open[getAddressKind(address)](address),
};

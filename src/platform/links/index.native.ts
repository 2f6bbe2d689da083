import { Linking } from 'react-native';
import { getAddressKind, isOwnLink, refuse } from './address';
import type { Links } from './types';

export const links: Links = {
  async getInitial() {
    const link = await Linking.getInitialURL();
    return isOwnLink(link) ? link : undefined;
  },
  onLink(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => {
      if (isOwnLink(url)) listener(url);
    });
    return () => subscription.remove();
  },
  // Phones would answer only for apps that the build names, but open any that is there.
  canOpen: async (address) => getAddressKind(address) !== 'refused',
  async open(address) {
    if (getAddressKind(address) === 'refused') throw refuse(address);
    await Linking.openURL(address);
  },
};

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
  async canOpen(address) {
    const kind = getAddressKind(address);
    if (kind === 'refused') return false;
    // Phones answer for the apps that this one has announced; everything else has its app anyway.
    return kind === 'app' ? Linking.canOpenURL(address) : true;
  },
  async open(address) {
    if (getAddressKind(address) === 'refused') throw refuse(address);
    await Linking.openURL(address);
  },
};

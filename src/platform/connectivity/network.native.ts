import * as ExpoNetwork from 'expo-network';
import type { Network } from './types';

/** Android reports a lost network in one event, but still answers that there is one when asked. */
let isLost = false;

export const network: Network = {
  async read() {
    const [state, ipAddress] = await Promise.all([
      // A phone that gives no response may well be connected; the first call will tell.
      ExpoNetwork.getNetworkStateAsync().catch(() => ({ isConnected: true })),
      ExpoNetwork.getIpAddressAsync().catch(() => ''),
    ]);
    return { online: state.isConnected === true && !isLost, ipAddress };
  },
  onChange(listener) {
    ExpoNetwork.addNetworkStateListener(({ isConnected }) => {
      isLost = isConnected === false;
      listener();
    });
  },
};

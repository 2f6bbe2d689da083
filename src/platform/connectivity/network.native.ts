import * as ExpoNetwork from 'expo-network';
import type { Network } from './types';

/**
 * Android reports a lost connection in one event, but still returns that it is connected when
 * asked.
 */
let isLost = false;

export const network: Network = {
  async read() {
    const [state, ipAddress] = await Promise.all([
      // A phone without a response may well be connected; the first request will show it.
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

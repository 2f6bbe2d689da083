import * as ExpoNetwork from 'expo-network';
import type { Network } from './types';

export const network: Network = {
  async read() {
    const [state, ipAddress] = await Promise.all([
      ExpoNetwork.getNetworkStateAsync(),
      ExpoNetwork.getIpAddressAsync().catch(() => ''),
    ]);
    return { online: state.isConnected === true, ipAddress };
  },
  onChange(listener) {
    ExpoNetwork.addNetworkStateListener(listener);
  },
};

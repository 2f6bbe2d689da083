import { useState } from 'react';
import { checkInternetStatus, useInternetStatus } from '#/platform/connectivity';

/**
 * Tells that the device is offline: when the checkout opens or the connection goes, and again whenever
 * an order is pressed. In between the user can go back.
 */
export function useConnectionNotice() {
  const { internetStatus: isOnline } = useInternetStatus();
  const [isRead, setRead] = useState(false);
  if (isOnline && isRead) setRead(false);
  return {
    isVisible: !isOnline && !isRead,
    retry: async () => setRead(!(await checkInternetStatus())),
    /** Whether an order can go out. */
    checkConnection: async () => {
      const canSend = isOnline || (await checkInternetStatus());
      if (!canSend) setRead(false);
      return canSend;
    },
  };
}

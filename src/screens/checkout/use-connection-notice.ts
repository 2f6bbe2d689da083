import { useState } from 'react';
import { checkInternetStatus, useInternetStatus } from '#/platform/connectivity';

/**
 * Shows that the device is offline: when the checkout opens, when the connection is lost, and
 * whenever the user tries to order. The user can close the notice and go back.
 */
export function useConnectionNotice() {
  const { internetStatus: isOnline } = useInternetStatus();
  const [isRead, setRead] = useState(false);
  if (isOnline && isRead) setRead(false);
  return {
    isVisible: !isOnline && !isRead,
    retry: async () => setRead(!(await checkInternetStatus())),
    /** Resolves to true if the order can be sent. */
    checkConnection: async () => {
      const canSend = isOnline || (await checkInternetStatus());
      if (!canSend) setRead(false);
      return canSend;
    },
  };
}

import { useState } from 'react';
import { checkInternetStatus, useInternetStatus } from '#/platform/connectivity';

/**
 * Shows that the device is offline: when the checkout opens, when the connection is lost, and
 * whenever the user tries to order. The user can close the notice and go back.
 */
export function useConnectionNotice() {
  const { internetStatus: isOnline } = useInternetStatus();
  const [isDismissed, setDismissed] = useState(false);
  if (isOnline && isDismissed) setDismissed(false);
  return {
    isVisible: !isOnline && !isDismissed,
    retry: async () => setDismissed(!(await checkInternetStatus())),
    /** Resolves to true if the order can be sent. */
    checkConnection: async () => {
      const canSend = isOnline || (await checkInternetStatus());
      if (!canSend) setDismissed(false);
      return canSend;
    },
  };
}

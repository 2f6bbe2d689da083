import { useRef, useState } from 'react';
import { toastHost } from '#/hooks/ui/toast-host';

/**
 * Lets a press send something only when the last one is through. The press itself sets the mark: a
 * slow phone takes a second press before a busy button is rendered.
 */
export function useSubmission<Parameters extends unknown[], Result>(
  send: (...parameters: Parameters) => Promise<Result>,
) {
  const isRunning = useRef(false);
  const [isBusy, setBusy] = useState(false);

  const finish = () => {
    isRunning.current = false;
    setBusy(false);
  };

  return {
    /** Whether a press is still under way, for the look of the button. */
    isBusy,
    /** Runs the work, unless an earlier press is under way: then the result is undefined. */
    async submit(...parameters: Parameters): Promise<Result | undefined> {
      if (isRunning.current) return undefined;
      isRunning.current = true;
      setBusy(true);
      toastHost.hideLasting();
      return send(...parameters).finally(finish);
    },
  };
}

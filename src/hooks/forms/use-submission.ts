import { useRef, useState } from 'react';
import { toastHost } from '#/hooks/ui/toast-host';

/**
 * Prevents a second submission while one is running. The press itself sets the flag: on a slow
 * phone the user can press again before the button is rendered as busy.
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
    /** True while a submission is running, for the look of the button. */
    isBusy,
    /** Runs the work and returns its result; returns undefined if another submission is running. */
    async submit(...parameters: Parameters): Promise<Result | undefined> {
      if (isRunning.current) return undefined;
      isRunning.current = true;
      setBusy(true);
      toastHost.hideLasting();
      return send(...parameters).finally(finish);
    },
  };
}

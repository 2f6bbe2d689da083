import { useState, useSyncExternalStore } from 'react';
import type { ToastInput } from '#/components/popups/toast/ToastBanner';
import { createDebouncer } from '#/utils/deferred';

export interface ShownToast {
  /** Distinguishes a toast from the next one of the same type. */
  id: number;
  type: string;
  props: ToastInput;
  /** True if the toast stays until it is closed or replaced. */
  isLasting: boolean;
}

interface ToastRequest extends Pick<ShownToast, 'type' | 'props'> {
  /** False keeps the toast until it is closed or replaced. */
  autoHide?: boolean;
  onShow?: () => void;
}

/** Milliseconds for which a toast is shown. */
export const toastDurationMs = 5_000;

let shown: ShownToast | null = null;
let lastId = 0;
const timer = createDebouncer();

/** A component that can render toasts. */
class Host {
  private listener: (() => void) | undefined;

  static all: Host[] = [];

  static tellAll() {
    for (const host of [...Host.all]) host.listener?.();
  }

  join = (listener: () => void) => {
    this.listener = listener;
    Host.all.push(this);
    Host.tellAll();
    return () => {
      Host.all = Host.all.filter((host) => host !== this);
      Host.tellAll();
    };
  };

  read = () => (Host.all.at(-1) === this ? shown : null);
}

function set(toast: ShownToast | null): void {
  timer.cancel();
  shown = toast;
  Host.tellAll();
}

export const toastHost = {
  /** Shows a toast; replaces the one that is visible. */
  show({ autoHide = true, onShow, ...toast }: ToastRequest): void {
    lastId += 1;
    set({ ...toast, id: lastId, isLasting: !autoHide });
    if (autoHide) timer.start(toastHost.hide, toastDurationMs);
    onShow?.();
  },
  hide: (): void => set(null),
  /**
   * Removes a lasting toast. Called when the user retries, since the old error no longer applies
   * and would cover the result.
   */
  hideLasting(): void {
    if (shown?.isLasting) set(null);
  },
};

/**
 * Returns the toast that the calling component has to render. Several hosts can be mounted, since a
 * sheet covers the toasts below it: the one mounted last renders the toast, and after it is
 * unmounted, the one before it does.
 */
export function useShownToast(): ShownToast | null {
  const [host] = useState(() => new Host());
  return useSyncExternalStore(host.join, host.read, host.read);
}

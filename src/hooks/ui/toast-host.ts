import { useState, useSyncExternalStore } from 'react';
import type { ToastInput } from '#/components/popups/toast/ToastBanner';
import { createDebouncer } from '#/utils/deferred';

export interface ShownToast {
  /** Number that tells one toast from the next of the same type. */
  id: number;
  type: string;
  props: ToastInput;
  /** Whether the toast stays until it is closed or replaced. */
  isLasting: boolean;
}

interface ToastRequest extends Pick<ShownToast, 'type' | 'props'> {
  /** False keeps the toast until it is closed or replaced. */
  autoHide?: boolean;
  onShow?: () => void;
}

/** Milliseconds that a toast can be read. */
export const toastDurationMs = 5_000;

let shown: ShownToast | null = null;
let lastId = 0;
const timer = createDebouncer();

/** A place where toasts can be rendered. */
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
  /** Takes the place of the toast that is shown, if there is one. */
  show({ autoHide = true, onShow, ...toast }: ToastRequest): void {
    lastId += 1;
    set({ ...toast, id: lastId, isLasting: !autoHide });
    if (autoHide) timer.start(toastHost.hide, toastDurationMs);
    onShow?.();
  },
  hide: (): void => set(null),
  /**
   * Removes a toast that stays when the user tries again: what had failed is no news any more, and
   * would lie over what comes of it.
   */
  hideLasting(): void {
    if (shown?.isLasting) set(null);
  },
};

/**
 * The toast that the calling component has to render. A sheet covers what is rendered below it, so
 * several hosts can be there: the one that came last renders the toast, and when it goes, the one
 * before it does.
 */
export function useShownToast(): ShownToast | null {
  const [host] = useState(() => new Host());
  return useSyncExternalStore(host.join, host.read, host.read);
}

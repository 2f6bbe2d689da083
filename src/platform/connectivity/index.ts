import { useEffect, useState, useSyncExternalStore } from 'react';
import { network } from './network';
import type { NetworkState } from './types';

let state: NetworkState | undefined;
let latestRead = 0;
let isWatching = false;
const listeners = new Set<() => void>();

async function refresh(): Promise<NetworkState> {
  latestRead += 1;
  const read = latestRead;
  const next = await network.read();
  // Ignores a response when a newer request was started.
  const isNew = next.online !== state?.online || next.ipAddress !== state.ipAddress;
  if (read === latestRead && isNew) {
    state = next;
    for (const listener of [...listeners]) listener();
  }
  return next;
}

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  if (!isWatching) {
    isWatching = true;
    network.onChange(refresh);
    refresh();
  }
  return () => {
    listeners.delete(listener);
  };
}

/**
 * Keeps the newest step of a component until the device is online or the component is unmounted.
 */
class WaitingStep {
  private stopWaiting: (() => void) | undefined;
  private isOpen = true;

  run = (step: () => void): void => {
    this.drop();
    if (state?.online) {
      step();
      return;
    }
    if (!this.isOpen) return;
    this.stopWaiting = subscribe(() => {
      if (!state?.online) return;
      this.drop();
      step();
    });
  };

  open = (): (() => void) => {
    this.isOpen = true;
    return () => {
      this.isOpen = false;
      this.drop();
    };
  };

  private drop() {
    this.stopWaiting?.();
    this.stopWaiting = undefined;
  }
}

/** Checks again whether the device is online. */
export async function checkInternetStatus(): Promise<boolean> {
  return (await refresh()).online;
}

/**
 * `executeWhenConnected` runs a step immediately when the device is online, otherwise as soon as it
 * is: once, and only the newest step of this component.
 */
export function useInternetStatus() {
  const current = useSyncExternalStore(subscribe, () => state);
  const [waiting] = useState(() => new WaitingStep());
  useEffect(() => waiting.open(), [waiting]);
  return {
    // Until the first response, the device counts as online.
    internetStatus: current?.online ?? true,
    ipAddress: current?.ipAddress ?? '',
    executeWhenConnected: waiting.run,
  };
}

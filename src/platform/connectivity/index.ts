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
  // A response that a newer question has overtaken says nothing any more.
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

/** Holds the newest step of one component until the device is online, or the component gone. */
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

/** Whether the device is online, asked again. */
export async function checkInternetStatus(): Promise<boolean> {
  return (await refresh()).online;
}

/**
 * `executeWhenConnected` runs a step at once when the device is online, otherwise when the
 * connection is back: once, and only the newest step that this component has asked for.
 */
export function useInternetStatus() {
  const current = useSyncExternalStore(subscribe, () => state);
  const [waiting] = useState(() => new WaitingStep());
  useEffect(() => waiting.open(), [waiting]);
  return {
    // Until the device has answered, nobody is told that there is no connection.
    internetStatus: current?.online ?? true,
    ipAddress: current?.ipAddress ?? '',
    executeWhenConnected: waiting.run,
  };
}

import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useOnAppReturn } from '#/hooks/navigation/use-on-return';
import { fetchRefreshedToken } from '#/hooks/session/identity';
import { useToday } from '#/hooks/ui/use-today';
import { appState } from '#/platform/app-state';
import { useInternetStatus } from '#/platform/connectivity';
import { afterInteractions } from '#/platform/interactions';
import { useAppSelector, useAppStore } from '#/state/hooks';
import { hasLoadFailed, isLoaded, isLoadedOrLoading, type LoadName } from '#/state/loads/reducer';
import { selectStoreId } from '#/state/selectors';

interface StoreLoad {
  /** False if this country or store doesn't have the data; true by default. */
  isEnabled?: boolean;
  /** True if the screen shows an error with a retry button when the load fails. */
  showsError?: boolean;
  /** True for data that a screen loads, so that here they are only loaded again on a new day. */
  isRenewal?: boolean;
  load: (storeId: string) => unknown;
}

export type StoreLoads = Partial<Record<LoadName, StoreLoad>>;

/**
 * Milliseconds before the first retry of a failed load. The delay doubles six times, to ten minutes;
 * after that only an app in front goes on.
 */
const firstRetryDelayMs = 10_000;
const maxDoublings = 6;

const readDay = () => new Date().toDateString();

/**
 * Loads everything that the current store lacks: all of it after a switch of stores, and failed
 * loads as soon as the device is online again or the user returns to the app. Loads whose errors
 * aren't shown are also retried after a while: without its promotions a store would order at wrong
 * prices until the app ends. On a new day everything is loaded again, since phones and tablets keep
 * the app open for days. Mounted once.
 */
export function useStoreLoads(loads: StoreLoads): void {
  const store = useAppStore();
  const storeId = useAppSelector(selectStoreId);
  const { internetStatus: isOnline } = useInternetStatus();
  const entries = Object.entries(loads) as [LoadName, StoreLoad][];
  const wanted = entries.filter(([, { isEnabled = true, isRenewal }]) => isEnabled && !isRenewal);

  const loadMissing = useEffectEvent((chosen = wanted) => {
    if (!storeId) return;
    for (const [name, wantedLoad] of chosen) {
      if (!isLoadedOrLoading(store.getState(), name)) void wantedLoad.load(storeId);
    }
  });
  const names = wanted.map(([name]) => name).join();
  const isStarted = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs again when the store or the enabled loads change
  useEffect(() => {
    // After a switch of stores this waits for the transition, since the user may switch again. The
    // loads of the first store start immediately.
    if (isStarted.current) return afterInteractions(() => loadMissing());
    isStarted.current = true;
    loadMissing();
  }, [storeId, names]);

  const tries = useRef(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: resets the retries when one of them changes
  useEffect(() => {
    tries.current = 0;
  }, [storeId, isOnline]);
  /** True from the first new day on: a screen with yesterday's data shows no error. */
  const [hasOldData, setHasOldData] = useState(false);
  const silentLoads = wanted.filter(([, { showsError }]) => !showsError || hasOldData);
  const isIncomplete = useAppSelector((state) =>
    silentLoads.some(([name]) => hasLoadFailed(state, name)),
  );
  const tryAgain = useEffectEvent(() => {
    tries.current += 1;
    if (tries.current <= maxDoublings || appState.isInFront()) loadMissing(silentLoads);
  });
  useEffect(() => {
    if (!isIncomplete || !isOnline) return;
    const delayMs = firstRetryDelayMs * 2 ** Math.min(tries.current, maxDoublings);
    const timer = setTimeout(() => tryAgain(), delayMs);
    return () => clearTimeout(timer);
  }, [isIncomplete, isOnline]);

  const loadDay = useRef(readDay());
  const loadAgain = useEffectEvent(async () => {
    if (!isOnline || !storeId) return;
    if (loadDay.current !== readDay()) {
      loadDay.current = readDay();
      tries.current = 0;
      setHasOldData(true);
      // With yesterday's token the server would reject all of them.
      await fetchRefreshedToken();
      if (selectStoreId(store.getState()) !== storeId) return;
      const renewals = entries.filter(
        ([name, { isRenewal }]) => isRenewal && isLoaded(store.getState(), name),
      );
      for (const [, newLoad] of [...wanted, ...renewals]) void newLoad.load(storeId);
    }
    loadMissing();
  });
  useOnAppReturn(() => void loadAgain());

  const today = useToday();
  // A tablet on the counter stays in front overnight. Apps in the background wait for the user's
  // return, or all phones would request their catalogue at midnight.
  // biome-ignore lint/correctness/useExhaustiveDependencies: checks the day when it may have changed
  useEffect(() => {
    if (loadDay.current !== readDay() && appState.isInFront()) void loadAgain();
  }, [today]);

  const wasOnline = useRef(isOnline);
  useEffect(() => {
    const isBack = isOnline && !wasOnline.current;
    wasOnline.current = isOnline;
    if (isBack) void loadAgain();
  }, [isOnline]);
}

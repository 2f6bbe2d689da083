import { useEffect, useEffectEvent, useRef } from 'react';
import { useOnAppReturn } from '#/hooks/navigation/use-on-return';
import { fetchRefreshedToken } from '#/hooks/session/identity';
import { useInternetStatus } from '#/platform/connectivity';
import { afterInteractions } from '#/platform/interactions';
import { useAppSelector, useAppStore } from '#/state/hooks';
import { hasLoadFailed, isLoadedOrLoading, type LoadName } from '#/state/loads/reducer';
import { selectStoreId } from '#/state/selectors';

interface StoreLoad {
  /** Whether this country and store have what is loaded; true unless it is false. */
  isWanted?: boolean;
  /** Whether the user hears of a failure, and can ask again where the data are missing. */
  showsError?: boolean;
  /** Whether the load belongs to the sign-in: its data don't grow old. */
  oncePerSignIn?: boolean;
  load: (storeId: string) => unknown;
}

export type StoreLoads = Partial<Record<LoadName, StoreLoad>>;

/** Milliseconds before what has failed is asked for again; each time twice as long. */
const firstRetryDelayMs = 10_000;
const maxRetries = 6;

const readDay = () => new Date().toDateString();

/**
 * Loads what the current store lacks: all of it when the store has just been entered, and what has
 * failed since as soon as the device is online again, or the user back in the app. What nobody is
 * told of is asked for again after a while: without its promotions a store would order at other
 * prices until the app ends. All of it comes again on another day, since phones keep the app for
 * days. Mounted once.
 */
export function useStoreLoads(loads: StoreLoads): void {
  const store = useAppStore();
  const storeId = useAppSelector(selectStoreId);
  const { internetStatus: isOnline } = useInternetStatus();
  const entries = Object.entries(loads) as [LoadName, StoreLoad][];
  const wanted = entries.filter(([, { isWanted = true }]) => isWanted);

  const loadMissing = useEffectEvent((chosen = wanted) => {
    if (!storeId) return;
    for (const [name, wantedLoad] of chosen) {
      if (!isLoadedOrLoading(store.getState(), name)) void wantedLoad.load(storeId);
    }
  });
  const names = wanted.map(([name]) => name).join();
  const isStarted = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another store, or a flag, asks for more
  useEffect(() => {
    // Users who only pass through a store need nothing of it, but the first one is chosen by now.
    if (isStarted.current) return afterInteractions(() => loadMissing());
    isStarted.current = true;
    loadMissing();
  }, [storeId, names]);

  const tries = useRef(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: both are a new beginning
  useEffect(() => {
    tries.current = 0;
  }, [storeId, isOnline]);
  const untold = wanted.filter(([, { showsError: isTold }]) => !isTold);
  const isIncomplete = useAppSelector((state) =>
    untold.some(([name]) => hasLoadFailed(state, name)),
  );
  const tryAgain = useEffectEvent(() => {
    tries.current += 1;
    loadMissing(untold);
  });
  useEffect(() => {
    if (!isIncomplete || !isOnline || tries.current >= maxRetries) return;
    const timer = setTimeout(() => tryAgain(), firstRetryDelayMs * 2 ** tries.current);
    return () => clearTimeout(timer);
  }, [isIncomplete, isOnline]);

  const loadDay = useRef(readDay());
  const loadAgain = useEffectEvent(async () => {
    if (!isOnline || !storeId) return;
    if (loadDay.current !== readDay()) {
      loadDay.current = readDay();
      // With the token of another day all of them would be refused.
      await fetchRefreshedToken();
      if (selectStoreId(store.getState()) !== storeId) return;
      for (const [, wantedLoad] of wanted) {
        if (!wantedLoad.oncePerSignIn) void wantedLoad.load(storeId);
      }
    }
    loadMissing();
  });
  useOnAppReturn(() => void loadAgain());

  const wasOnline = useRef(isOnline);
  useEffect(() => {
    const isBack = isOnline && !wasOnline.current;
    wasOnline.current = isOnline;
    if (isBack) void loadAgain();
  }, [isOnline]);
}

import { createContext, type PropsWithChildren, use, useLayoutEffect, useState } from 'react';
import { Provider } from 'react-redux';
import { useAppStore } from './hooks';
import { selectStoreId } from './selectors';
import type { AppStore } from './thunk';

/** Starts to follow the state. Gives the function that stops it. */
type Follow = () => () => void;

interface ScreenStore {
  store: AppStore;
  /** Hears of every change at once, first of all that were missed. */
  follow: Follow;
}

/**
 * The state store as one screen hears of it: reading gives the newest state, but as long as nobody
 * follows, only another store is news. No screen may keep what belongs to the last one.
 */
function createScreenStore(store: AppStore): ScreenStore {
  const waiting = new Set<() => void>();
  let followers = 0;

  const subscribe = (listener: () => void) => {
    let storeId = selectStoreId(store.getState());
    const unsubscribe = store.subscribe(() => {
      const newest = selectStoreId(store.getState());
      if (followers === 0 && newest === storeId) {
        waiting.add(listener);
        return;
      }
      storeId = newest;
      listener();
    });
    return () => {
      waiting.delete(listener);
      unsubscribe();
    };
  };

  const follow = () => {
    followers += 1;
    const late = [...waiting];
    waiting.clear();
    for (const listener of late) listener();
    return () => {
      followers -= 1;
    };
  };

  return { store: { ...store, subscribe }, follow };
}

/** How the screen around hears of the state; the app's own parts stand on none. */
const ScreenContext = createContext<{ outerStore: AppStore; follow: Follow } | undefined>(
  undefined,
);

/**
 * Keeps the whole screen around up to date as long as this is rendered, though nobody may see the
 * screen.
 */
export function useNeverFrozen(): void {
  const follow = use(ScreenContext)?.follow;
  useLayoutEffect(() => follow?.(), [follow]);
}

/** Keeps only its children up to date: those that show something over other screens, too. */
export function NeverFrozen({ children }: PropsWithChildren) {
  const screen = use(ScreenContext);
  return screen ? <Provider store={screen.outerStore}>{children}</Provider> : children;
}

/**
 * Spares a screen that nobody sees from being re-rendered with every change of the state. What has
 * changed meanwhile is rendered before the screen shows.
 */
export function FrozenWhileHidden({ isSeen, children }: PropsWithChildren<{ isSeen: boolean }>) {
  const outerStore = useAppStore();
  const [{ store, follow }] = useState(() => createScreenStore(outerStore));
  useLayoutEffect(() => (isSeen ? follow() : undefined), [isSeen, follow]);
  return (
    <ScreenContext value={{ outerStore, follow }}>
      <Provider store={store}>{children}</Provider>
    </ScreenContext>
  );
}

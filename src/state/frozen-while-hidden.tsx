import { createContext, type PropsWithChildren, use, useLayoutEffect, useState } from 'react';
import { Provider } from 'react-redux';
import { useAppStore } from './hooks';
import { selectStoreId } from './selectors';
import type { AppStore } from './thunk';

/** Subscribes to the state. Returns the unsubscribe function. */
type Follow = () => () => void;

interface ScreenStore {
  store: AppStore;
  /** Subscribes to every change, and first catches up on the missed ones. */
  follow: Follow;
}

/**
 * Creates a Redux store for one screen. `getState` returns the newest state, but while the screen
 * is hidden, subscribers are notified only when the user switches stores: no screen may keep data
 * of the previous store.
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
    const pendingListeners = [...waiting];
    waiting.clear();
    for (const listener of pendingListeners) listener();
    return () => {
      followers -= 1;
    };
  };

  return { store: { ...store, subscribe }, follow };
}

/** Connects components to the screen that they are rendered in; undefined outside of screens. */
const ScreenContext = createContext<{ outerStore: AppStore; follow: Follow } | undefined>(
  undefined,
);

/**
 * Keeps the whole surrounding screen up to date while the calling component is mounted, even if the
 * screen is hidden.
 */
export function useNeverFrozen(): void {
  const follow = use(ScreenContext)?.follow;
  useLayoutEffect(() => follow?.(), [follow]);
}

/** Keeps only its children up to date, for example those that are rendered over other screens. */
export function NeverFrozen({ children }: PropsWithChildren) {
  const screen = use(ScreenContext);
  return screen ? <Provider store={screen.outerStore}>{children}</Provider> : children;
}

/**
 * Keeps a hidden screen from re-rendering with every change of the state. It catches up before it
 * is shown.
 */
export function FrozenWhileHidden({
  isVisible,
  children,
}: PropsWithChildren<{ isVisible: boolean }>) {
  const outerStore = useAppStore();
  const [{ store, follow }] = useState(() => createScreenStore(outerStore));
  useLayoutEffect(() => (isVisible ? follow() : undefined), [isVisible, follow]);
  return (
    <ScreenContext value={{ outerStore, follow }}>
      <Provider store={store}>{children}</Provider>
    </ScreenContext>
  );
}

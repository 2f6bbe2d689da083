import { startTransition, useEffect, useEffectEvent, useState } from 'react';
import { LogBox } from 'react-native';
import { Provider } from 'react-redux';
import { type Persistor, persistStore } from 'redux-persist';
import { CacheService, CONSTANTS } from '#/api/cache-service';
import { environment } from '#/api/environment';
import { getLocalItem, migrateOldData } from '#/api/storage';
import { startNavigationTimer } from '#/hooks/app/monitoring';
import { views } from '#/hooks/navigation/routes';
import { handleRefreshToken } from '#/hooks/session/identity';
import { appState } from '#/platform/app-state';
import { useInternetStatus } from '#/platform/connectivity';
import { links } from '#/platform/links';
import { orientation } from '#/platform/orientation';
import { preparePlatform } from '#/platform/prepare';
import type { AppStore } from '#/state/thunk';
import { backgroundSync } from '#/sync/background-sync';
import { takeFeatures } from './configuration/use-growth-book-feature-flags';
import { offerControls } from './controls';
import { MainTab } from './navigators/main-tab';
import { onLeave } from './on-background';
import { Root } from './Root';
import { savedState } from './saved-state';
import { createStore } from './store';

LogBox.ignoreAllLogs();

offerControls();

interface RunningState {
  store: AppStore;
  persistor: Persistor;
}

async function startState(): Promise<RunningState> {
  await preparePlatform();
  // Users who are still signed in go straight to the tabs.
  if (getLocalItem('account.id')) void MainTab.preload();
  Object.assign(globalThis, { siteId: environment.API_SITE_ID });
  // The next start tries again; until then the old data are not missed.
  await migrateOldData().catch(() => {});
  const store = createStore();
  const persistor = await restore(store);
  // The first screens must not be rendered without the flags of the last run.
  takeFeatures(store.getState().global.growthBookFeatureFlags);
  saveWithOrders({ store, persistor });
  return { store, persistor };
}

/** Fills the store with what the last run has left. */
function restore(store: AppStore): Promise<Persistor> {
  return new Promise((resolve) => {
    const persistor = persistStore(store, null, () => resolve(persistor));
  });
}

/** What has gone out, such as an order, is saved at once: after a crash it would go out again. */
function saveWithOrders(running: RunningState): void {
  const { getState, subscribe } = running.store;
  let { cart: saved, unconfirmedWrites } = getState();
  subscribe(() => {
    const state = getState();
    if (state.cart.openOrders === saved.openOrders && state.unconfirmedWrites === unconfirmedWrites)
      return;
    ({ cart: saved, unconfirmedWrites } = state);
    saveNow(running);
  });
}

/**
 * Android can take down the screens and keep the process. New ones then go on with the same state:
 * what else the process holds, such as which data are loaded, speaks of that one.
 */
let running: Promise<RunningState> | undefined;

/** Keeps the link that opened the app, until the first screens ask for it. */
async function keepInitialLink(): Promise<void> {
  const link = await links.getInitial();
  if (link) CacheService.setCache(CONSTANTS.deeplink, link);
}

function saveNow({ persistor }: RunningState): void {
  void persistor.flush();
  savedState.flush();
}

export interface RunningAppProps {
  /** Called when the app itself takes the place of the start picture. */
  onReady?: () => void;
}

/** The running state, which is made once for the whole run, however often the app is re-rendered. */
function getRunningState(): Promise<RunningState> {
  running ??= startState();
  return running;
}

export function RunningApp({ onReady }: RunningAppProps) {
  const [state, setState] = useState<RunningState>();
  const [drawing, setDrawing] = useState(0);
  const { executeWhenConnected } = useInternetStatus();

  useEffect(() => {
    void orientation.lock('portrait');
    return () => void orientation.unlock();
  }, []);

  const start = useEffectEvent(async () => {
    startNavigationTimer(views.splash);
    const ready = await getRunningState();
    // Rendered in steps between which the page can answer.
    startTransition(() => {
      setState(ready);
      onReady?.();
    });
    executeWhenConnected(() => {
      void handleRefreshToken();
      void backgroundSync(false);
    });
    void keepInitialLink();
  });
  useEffect(() => void start(), []);

  useEffect(() => (state ? onLeave(() => saveNow(state)) : undefined), [state]);
  useEffect(() => appState.onRedraw(() => setDrawing((count) => count + 1)), []);

  if (!state) return null;
  return (
    <Provider store={state.store}>
      <Root key={drawing} />
    </Provider>
  );
}

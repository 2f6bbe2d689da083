import { useEffect, useEffectEvent, useState } from 'react';
import { LogBox, StyleSheet, Text, View } from 'react-native';
import { Provider } from 'react-redux';
import { type Persistor, persistStore } from 'redux-persist';
import { PersistGate } from 'redux-persist/integration/react';
import { CacheService, CONSTANTS } from '#/api/cache-service';
import { environment } from '#/api/environment';
import { migrateOldData } from '#/api/storage';
import { startNavigationTimer } from '#/hooks/app/monitoring';
import { views } from '#/hooks/navigation/routes';
import { handleRefreshToken } from '#/hooks/session/identity';
import { backgroundSync } from '#/pending';
import { buildConfig, describeMissingSettings } from '#/platform/build-config';
import { useInternetStatus } from '#/platform/connectivity';
import { links } from '#/platform/links';
import { orientation } from '#/platform/orientation';
import { preparePlatform } from '#/platform/prepare';
import { takeFeatures } from './configuration/use-growth-book-feature-flags';
import { onLeave } from './leaving';
import { Root } from './Root';
import { savedState } from './saved-state';
import { type AppStore, createStore } from './store';

LogBox.ignoreAllLogs();

interface RunningState {
  store: AppStore;
  persistor: Persistor;
}

async function startState(): Promise<RunningState> {
  await preparePlatform();
  Object.assign(globalThis, { siteId: environment.API_SITE_ID });
  // The next start tries again; until then the old data are not missed.
  await migrateOldData().catch(() => {});
  const store = createStore();
  return { store, persistor: persistStore(store) };
}

/** The links of the first screens ask for it when they are there. */
async function keepInitialLink(): Promise<void> {
  const link = await links.getInitial();
  if (link) CacheService.setCache(CONSTANTS.deeplink, link);
}

function saveNow({ persistor }: RunningState): void {
  void persistor.flush();
  savedState.flush();
}

/** Shown in place of the app when its build can't run. */
function Notice({ text }: { text: string }) {
  return (
    <View style={styles.screen}>
      <Text role="alert" style={styles.notice}>
        {text}
      </Text>
    </View>
  );
}

const problem = describeMissingSettings(buildConfig);

export function App() {
  const [state, setState] = useState<RunningState>();
  const { executeWhenConnected } = useInternetStatus();

  useEffect(() => {
    void orientation.lock('portrait');
    return () => void orientation.unlock();
  }, []);

  const start = useEffectEvent(async () => {
    startNavigationTimer(views.splash);
    setState(await startState());
    executeWhenConnected(() => {
      void handleRefreshToken();
      void backgroundSync(false);
    });
    void keepInitialLink();
  });
  useEffect(() => void start(), []);

  useEffect(() => (state ? onLeave(() => saveNow(state)) : undefined), [state]);

  if (problem) return <Notice text={problem} />;
  if (!state) return null;
  const { store, persistor } = state;
  // The first screens must not be drawn without the flags of the last run.
  const readFlags = () => takeFeatures(store.getState().global.growthBookFeatureFlags);
  return (
    <Provider store={store}>
      <PersistGate persistor={persistor} onBeforeLift={readFlags}>
        <Root />
      </PersistGate>
    </Provider>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: '#005CBC',
  },
  notice: { color: '#ffffff', fontSize: 16, lineHeight: 24, textAlign: 'center' },
});

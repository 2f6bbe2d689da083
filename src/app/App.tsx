import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { LazyModule, useLazyModule } from '#/components/layout/lazy-component';
import { buildConfig, describeMissingSettings } from '#/platform/build-config';
import { retryLazyBundles } from '#/platform/lazy-bundles';
import { SplashPlaceholder } from '#/screens/splash/SplashLogo';
import { centered } from '#/utils/viewport';

retryLazyBundles();

/** Shown instead of the app when the build lacks required settings. */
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

const runningApp = new LazyModule(async () => (await import('./RunningApp')).RunningApp);

/** Renders the logo immediately, while the rest of the app is loading. */
export function App() {
  const [isReady, setReady] = useState(false);
  // Loaded after the first render, which would otherwise have to wait for the whole code.
  const RunningApp = useLazyModule(runningApp);
  if (problem) return <Notice text={problem} />;
  return (
    <>
      {RunningApp && <RunningApp onReady={() => setReady(true)} />}
      {!isReady && <SplashPlaceholder />}
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, ...centered, padding: 24, backgroundColor: '#005CBC' },
  notice: { color: '#ffffff', fontSize: 16, lineHeight: 24, textAlign: 'center' },
});

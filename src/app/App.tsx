import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { LazyModule, useLazyModule } from '#/components/layout/lazy-component';
import { buildConfig, describeMissingSettings } from '#/platform/build-config';
import { retryLazyBundles } from '#/platform/lazy-bundles';
import { StartPicture } from '#/screens/splash/SplashLogo';

retryLazyBundles();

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

const runningApp = new LazyModule(async () => (await import('./RunningApp')).RunningApp);

/** Renders something at once, while everything else is still being loaded. */
export function App() {
  const [isReady, setReady] = useState(false);
  // The code is loaded after the first render, which all of it would hold up.
  const RunningApp = useLazyModule(runningApp);
  if (problem) return <Notice text={problem} />;
  return (
    <>
      {RunningApp && <RunningApp onReady={() => setReady(true)} />}
      {!isReady && <StartPicture />}
    </>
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

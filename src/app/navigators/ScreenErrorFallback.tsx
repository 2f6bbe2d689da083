import { StyleSheet } from 'react-native';
import { Text } from '#/components/display/Text';
import { LoadFailure } from '#/components/feedback/LoadFailure';
import { Header } from '#/components/header/Header';
import { SafeView } from '#/components/layout/SafeView';

interface ScreenErrorFallbackProps {
  canGoBack: boolean;
  /** Shown in development. */
  error?: Error;
  onRetry: () => void;
}

/** Shown instead of a screen that failed to render. */
export function ScreenErrorFallback({ canGoBack, error, onRetry }: ScreenErrorFallbackProps) {
  return (
    <SafeView>
      <Header isLeftContainer={canGoBack} />
      <LoadFailure onRetry={onRetry} />
      {__DEV__ && error && (
        <Text numberOfLines={8} style={styles.cause}>
          {error.stack ?? error.message}
        </Text>
      )}
    </SafeView>
  );
}

const styles = StyleSheet.create({
  cause: { padding: 16 },
});

import { StyleSheet } from 'react-native';
import { LoadFailure } from '#/components/feedback/LoadFailure';
import { Header } from '#/components/header/Header';
import { SafeView } from '#/components/layout/SafeView';
import { color } from '#/components/theme/colors';

interface BrokenScreenProps {
  canGoBack: boolean;
  onRetry: () => void;
}

/** Shown instead of a screen that failed to render. */
export function ScreenErrorFallback({ canGoBack, onRetry }: BrokenScreenProps) {
  return (
    <SafeView style={styles.page}>
      <Header isLeftContainer={canGoBack} />
      <LoadFailure onRetry={onRetry} />
    </SafeView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: color._WHITE } });

import { StyleSheet } from 'react-native';
import { Header } from '#/components/header/Header';
import { LoadFailure } from '#/components/pages/LoadFailure';
import { SafeView } from '#/components/pages/SafeView';
import { color } from '#/components/theme/colors';

interface BrokenScreenProps {
  canGoBack: boolean;
  onRetry: () => void;
}

/** Stands for a screen that can't draw what it was sent. */
export function BrokenScreen({ canGoBack, onRetry }: BrokenScreenProps) {
  return (
    <SafeView style={styles.page}>
      <Header isLeftContainer={canGoBack} />
      <LoadFailure onRetry={onRetry} />
    </SafeView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: color._WHITE } });

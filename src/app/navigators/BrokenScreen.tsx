import { StyleSheet } from 'react-native';
import { LoadFailure } from '#/components/common/LoadFailure';
import { Header } from '#/components/header/Header';
import { SafeView } from '#/components/kit/SafeView';
import { color } from '#/components/kit/theme/colors';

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

import { Component, type PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { LoadFailure } from '#/components/common/LoadFailure';
import { Header } from '#/components/header/Header';
import { SafeView } from '#/components/kit/SafeView';
import { color } from '#/components/kit/theme/colors';

/**
 * A record that no screen can draw must not take the whole app down with it: the other screens, and the
 * basket among them, stay.
 */
export class ScreenGuard extends Component<PropsWithChildren<{ canGoBack: boolean }>> {
  static getDerivedStateFromError = () => ({ hasFailed: true });

  override state = { hasFailed: false };

  override render() {
    const { canGoBack, children } = this.props;
    if (!this.state.hasFailed) return children;
    return (
      <SafeView style={styles.page}>
        <Header isLeftContainer={canGoBack} />
        <LoadFailure onRetry={() => this.setState({ hasFailed: false })} />
      </SafeView>
    );
  }
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: color._WHITE } });

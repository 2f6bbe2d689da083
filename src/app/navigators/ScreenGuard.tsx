import { Component, lazy, type PropsWithChildren, Suspense } from 'react';

// Seldom needed, and its header would make every start heavier.
const BrokenScreen = lazy(async () => ({
  default: (await import('./BrokenScreen')).BrokenScreen,
}));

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
      <Suspense>
        <BrokenScreen canGoBack={canGoBack} onRetry={() => this.setState({ hasFailed: false })} />
      </Suspense>
    );
  }
}

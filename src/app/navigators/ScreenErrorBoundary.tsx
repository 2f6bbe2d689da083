import { Component, type PropsWithChildren, type ReactNode } from 'react';
import { monitor } from '#/platform/monitor';

type ScreenGuardProps = PropsWithChildren<{ renderFailure: (onRetry: () => void) => ReactNode }>;

/**
 * A record that no screen can render must not take the whole app down with it: the other screens,
 * and the basket among them, stay.
 */
export class ScreenErrorBoundary extends Component<ScreenGuardProps> {
  static getDerivedStateFromError = () => ({ hasFailed: true });

  override state = { hasFailed: false };

  override componentDidCatch(error: Error): void {
    monitor.reportError(error);
  }

  override render() {
    const { children, renderFailure } = this.props;
    return this.state.hasFailed
      ? renderFailure(() => this.setState({ hasFailed: false }))
      : children;
  }
}

import { Component, type PropsWithChildren, type ReactNode } from 'react';
import { monitor } from '#/platform/monitor';
import { savedState } from '../persist-storage';

type ScreenGuardProps = PropsWithChildren<{ renderFailure: (onRetry: () => void) => ReactNode }>;

/**
 * Catches render errors of one screen, so that a record with unexpected data doesn't take down the
 * whole app and the basket with it.
 */
export class ScreenErrorBoundary extends Component<ScreenGuardProps> {
  static getDerivedStateFromError = () => ({ hasFailed: true });

  override state = { hasFailed: false };

  override componentDidCatch(error: Error): void {
    monitor.reportError(error);
    // The record may be a saved one, with which the screen would fail at each start.
    savedState.distrust();
  }

  override render() {
    const { children, renderFailure } = this.props;
    return this.state.hasFailed
      ? renderFailure(() => this.setState({ hasFailed: false }))
      : children;
  }
}

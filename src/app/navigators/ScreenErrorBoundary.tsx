import { Component, type PropsWithChildren, type ReactNode } from 'react';
import { monitor } from '#/platform/monitor';
import { savedState } from '../persist-storage';

type ScreenErrorBoundaryProps = PropsWithChildren<{
  renderFailure: (onRetry: () => void, error: Error) => ReactNode;
}>;

interface ScreenErrorState {
  error?: Error;
}

/**
 * The error boundary around each screen: a record with unexpected data mustn't take down the whole
 * app and the basket with it. Another one around the navigators catches what no screen has.
 */
export class ScreenErrorBoundary extends Component<ScreenErrorBoundaryProps, ScreenErrorState> {
  // Any value can be thrown, even undefined.
  static getDerivedStateFromError = (thrown: unknown): ScreenErrorState => ({
    error: thrown instanceof Error ? thrown : new Error(String(thrown)),
  });

  override state: ScreenErrorState = {};

  override componentDidCatch(error: Error): void {
    monitor.reportError(error);
    // The cause may be in the saved state, with which the app would crash on every start.
    savedState.resetAtNextStart();
  }

  override render() {
    const { children, renderFailure } = this.props;
    const { error } = this.state;
    return error ? renderFailure(() => this.setState({ error: undefined }), error) : children;
  }
}

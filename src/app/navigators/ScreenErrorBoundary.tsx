import { Component, type PropsWithChildren, type ReactNode } from 'react';
import { monitor } from '#/platform/monitor';
import { savedState } from '../persist-storage';

type ScreenGuardProps = PropsWithChildren<{
  renderFailure: (onRetry: () => void, error: Error) => ReactNode;
}>;

interface ScreenErrorState {
  error?: Error;
}

/**
 * The error boundary of one screen: a record with unexpected data mustn't take down the whole app
 * and the basket with it.
 */
export class ScreenErrorBoundary extends Component<ScreenGuardProps, ScreenErrorState> {
  // Anything can be thrown, also nothing.
  static getDerivedStateFromError = (thrown: unknown): ScreenErrorState => ({
    error: thrown instanceof Error ? thrown : new Error(String(thrown)),
  });

  override state: ScreenErrorState = {};

  override componentDidCatch(error: Error): void {
    monitor.reportError(error);
    // The record may be a saved one, with which the screen would fail at each start.
    savedState.distrust();
  }

  override render() {
    const { children, renderFailure } = this.props;
    const { error } = this.state;
    return error ? renderFailure(() => this.setState({ error: undefined }), error) : children;
  }
}

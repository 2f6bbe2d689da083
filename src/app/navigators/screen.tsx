import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageLoader } from '#/components/feedback/waiting';
import { LazyModule, lazyComponent, useLazyModule } from '#/components/layout/lazy-component';
import { color } from '#/components/theme/colors';
import type { ScreenProps } from '#/hooks/navigation/types';
import { FrozenWhileHidden } from '#/state/frozen-while-hidden';
import { ScreenErrorBoundary } from './ScreenErrorBoundary';
import { useIsScreenVisible } from './visible-screens';

// Lazy, because it is rarely needed, and its header would slow down every start.
const ErrorFallback = lazyComponent(
  async () => (await import('./ScreenErrorFallback')).ScreenErrorFallback,
);

export type ScreenComponent = ComponentType<ScreenProps>;

/**
 * A screen whose code is loaded when it is first shown, or earlier by `preload`, so that the start
 * doesn't have to wait for it.
 */
export class LazyScreen extends LazyModule<ScreenComponent> {}

export type ScreenSource = ScreenComponent | LazyScreen;

interface ScreenContentProps extends ScreenProps {
  source: ScreenSource;
}

function LazyScreenContent({ source, ...props }: ScreenProps & { source: LazyScreen }) {
  const Screen = useLazyModule(source);
  return Screen ? <Screen {...props} /> : <PageLoader style={styles.waiting} />;
}

/** Renders the screen of a route. */
export function ScreenContent({ source: Source, ...props }: ScreenContentProps) {
  const isVisible = useIsScreenVisible();
  // Browsers let the Tab key into the pages of other tabs, and scroll them into view. Phones keep them
  // out of reach by themselves, so that React Native's types don't know the property.
  const reach = { inert: !isVisible };
  return (
    <View {...reach} style={styles.screen}>
      <FrozenWhileHidden isVisible={isVisible}>
        <ScreenErrorBoundary
          renderFailure={(onRetry, error) => (
            <ErrorFallback
              canGoBack={props.navigation.canGoBack()}
              error={error}
              onRetry={onRetry}
            />
          )}
        >
          {Source instanceof LazyScreen ? (
            <LazyScreenContent source={Source} {...props} />
          ) : (
            <Source {...props} />
          )}
        </ScreenErrorBoundary>
      </FrozenWhileHidden>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  waiting: { backgroundColor: color._WHITE },
});

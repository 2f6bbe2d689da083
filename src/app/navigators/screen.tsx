import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { SecondaryLinkButton } from '#/components/buttons/SecondaryLinkButton';
import { Text } from '#/components/display/Text';
import { useAccessibilityLabel } from '#/components/display/use-accessibility-label';
import { LoadFailure } from '#/components/feedback/LoadFailure';
import { Spinner } from '#/components/feedback/Spinner';
import { LazyModule, lazyComponent, useLazyModule } from '#/components/layout/lazy-component';
import { color } from '#/components/theme/colors';
import { Error as ErrorTexts } from '#/constants';
import type { ScreenProps } from '#/hooks/navigation/types';
import { useTranslate } from '#/i18n/use-translate';
import { useInternetStatus } from '#/platform/connectivity';
import { FrozenWhileHidden } from '#/state/frozen-while-hidden';
import { centered, fill, widthPercent } from '#/utils/viewport';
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
  return Screen ? <Screen {...props} /> : <ScreenLoader navigation={props.navigation} />;
}

/** Shown while a screen's code is loading. Offline it says so; the load continues once online. */
function ScreenLoader({ navigation }: Pick<ScreenProps, 'navigation'>) {
  const { internetStatus } = useInternetStatus();
  const { translateTo } = useTranslate();
  const backLabel = useAccessibilityLabel('back');
  return (
    <View style={styles.waiting}>
      <Spinner />
      {!internetStatus && (
        <>
          <Text role="alert" style={styles.notice} testID="txt_screen_offline_notice">
            {translateTo(ErrorTexts.page_offline)}
          </Text>
          {navigation.canGoBack() && (
            <SecondaryLinkButton
              title={backLabel}
              onPress={() => navigation.goBack()}
              testID="screen_offline_back"
            />
          )}
        </>
      )}
    </View>
  );
}

/** Renders the screen of a route. */
export function ScreenContent({ source: Source, ...props }: ScreenContentProps) {
  const isVisible = useIsScreenVisible();
  // In browsers the Tab key would otherwise move the focus to hidden screens. React Native's types
  // lack `inert`, since phones don't need it.
  const inertProps = { inert: !isVisible };
  return (
    <View {...inertProps} style={fill}>
      <ScreenErrorBoundary
        renderFailure={(onRetry, error) => (
          <ErrorFallback
            canGoBack={props.navigation.canGoBack()}
            error={error}
            onRetry={onRetry}
            waiting={<LoadFailure onRetry={onRetry} />}
          />
        )}
      >
        <FrozenWhileHidden isVisible={isVisible}>
          {Source instanceof LazyScreen ? (
            <LazyScreenContent source={Source} {...props} />
          ) : (
            <Source {...props} />
          )}
        </FrozenWhileHidden>
      </ScreenErrorBoundary>
    </View>
  );
}

const styles = StyleSheet.create({
  waiting: { flex: 1, ...centered, gap: widthPercent(6), backgroundColor: color._WHITE },
  notice: {
    paddingHorizontal: widthPercent(8),
    textAlign: 'center',
    fontSize: 16,
    lineHeight: 24,
  },
});

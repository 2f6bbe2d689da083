import type { NavigationProp, ParamListBase, RouteProp } from '@react-navigation/native';
import { type ComponentType, lazy, Suspense, use } from 'react';
import { StyleSheet } from 'react-native';
import { PageLoader } from '#/components/pages/waiting';
import { color } from '#/components/theme/colors';
import { ScreenStore } from '#/state/screen-store';
import { ScreenGuard } from './ScreenGuard';
import { useIsSeen } from './seen-screens';

// `BrokenScreen` is seldom needed, and its header would make every start heavier.
const BrokenScreen = lazy(async () => ({
  default: (await import('./BrokenScreen')).BrokenScreen,
}));

export interface ScreenProps {
  route: RouteProp<ParamListBase>;
  navigation: NavigationProp<ParamListBase>;
}

export type ScreenComponent = ComponentType<ScreenProps>;

/**
 * A screen whose code is loaded when it is first shown, or earlier by `preload`. What the first screen
 * doesn't need must not keep it waiting.
 */
export class LazyScreen {
  loaded: ScreenComponent | undefined;
  private loading: Promise<ScreenComponent> | undefined;

  constructor(private readonly load: () => Promise<ScreenComponent>) {}

  preload = (): Promise<ScreenComponent> => {
    this.loading ??= this.load().then((screen) => {
      this.loaded = screen;
      return screen;
    });
    return this.loading;
  };
}

export type ScreenSource = ScreenComponent | LazyScreen;

interface ScreenContentProps extends ScreenProps {
  source: ScreenSource;
}

function LoadedScreen({ source, ...props }: ScreenContentProps) {
  const Screen = source instanceof LazyScreen ? (source.loaded ?? use(source.preload())) : source;
  return <Screen {...props} />;
}

/** What a navigator draws for one of its routes. */
export function ScreenContent(props: ScreenContentProps) {
  return (
    <ScreenStore isSeen={useIsSeen()}>
      <ScreenGuard
        renderFailure={(onRetry) => (
          <Suspense>
            <BrokenScreen canGoBack={props.navigation.canGoBack()} onRetry={onRetry} />
          </Suspense>
        )}
      >
        <Suspense fallback={<PageLoader style={styles.waiting} />}>
          <LoadedScreen {...props} />
        </Suspense>
      </ScreenGuard>
    </ScreenStore>
  );
}

const styles = StyleSheet.create({
  waiting: { backgroundColor: color._WHITE },
});

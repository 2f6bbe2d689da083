import type { NavigationProp, ParamListBase, RouteProp } from '@react-navigation/native';
import type { ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import { LateCode, late, useLateCode } from '#/components/pages/late';
import { PageLoader } from '#/components/pages/waiting';
import { color } from '#/components/theme/colors';
import { ScreenStore } from '#/state/screen-store';
import { ScreenGuard } from './ScreenGuard';
import { useIsSeen } from './seen-screens';

// `BrokenScreen` is seldom needed, and its header would make every start heavier.
const BrokenScreen = late(async () => (await import('./BrokenScreen')).BrokenScreen);

export interface ScreenProps {
  route: RouteProp<ParamListBase>;
  navigation: NavigationProp<ParamListBase>;
}

export type ScreenComponent = ComponentType<ScreenProps>;

/**
 * A screen whose code is loaded when it is first shown, or earlier by `preload`. What the first screen
 * doesn't need must not keep it waiting.
 */
export class LazyScreen extends LateCode<ScreenComponent> {}

export type ScreenSource = ScreenComponent | LazyScreen;

interface ScreenContentProps extends ScreenProps {
  source: ScreenSource;
}

function LateScreen({ source, ...props }: ScreenProps & { source: LazyScreen }) {
  const Screen = useLateCode(source);
  return Screen ? <Screen {...props} /> : <PageLoader style={styles.waiting} />;
}

/** What a navigator draws for one of its routes. */
export function ScreenContent({ source: Source, ...props }: ScreenContentProps) {
  return (
    <ScreenStore isSeen={useIsSeen()}>
      <ScreenGuard
        renderFailure={(onRetry) => (
          <BrokenScreen canGoBack={props.navigation.canGoBack()} onRetry={onRetry} />
        )}
      >
        {Source instanceof LazyScreen ? (
          <LateScreen source={Source} {...props} />
        ) : (
          <Source {...props} />
        )}
      </ScreenGuard>
    </ScreenStore>
  );
}

const styles = StyleSheet.create({
  waiting: { backgroundColor: color._WHITE },
});

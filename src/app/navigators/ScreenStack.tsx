import type { ParamListBase } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { MeasuredInsets } from '#/components/layout/window-insets';
import { color } from '#/components/theme/colors';
import { type ScreenComponent, ScreenContent, type ScreenSource } from './screen';
import { provideVisibleScreens } from './visible-screens';

export interface StackScreen {
  name: string;
  source: ScreenSource;
  /** Header of the screen; most screens render their own. */
  header?: ScreenComponent;
  initialParams?: object;
  /**
   * Distinguishes pages of this screen. Opening another page keeps the first one below it, instead
   * of going back to it.
   */
  getId?: (route: { params?: object }) => string;
  /** True when the screen is rendered over the one below, which stays visible. */
  isPopup?: boolean;
}

const Stack = createNativeStackNavigator<ParamListBase>();

const stackOptions: NativeStackNavigationOptions = {
  headerShown: false,
  animation: 'slide_from_right',
  gestureEnabled: false,
};

function createOptions({ header: Header, isPopup }: StackScreen): NativeStackNavigationOptions {
  if (isPopup) return { presentation: 'transparentModal', animation: 'fade' };
  if (!Header) return {};
  return {
    headerShown: true,
    // The header needs the top inset, since no other component covers the status bar.
    header: ({ route, navigation }) => (
      <SafeAreaView edges={['top']} style={styles.header}>
        <Header route={route} navigation={navigation} />
      </SafeAreaView>
    ),
  };
}

/** A stack navigator for these screens. The first one is rendered immediately. */
export function ScreenStack({ screens }: { screens: readonly StackScreen[] }) {
  return (
    <Stack.Navigator layout={provideVisibleScreens} screenOptions={stackOptions}>
      {screens.map((screen) => (
        <Stack.Screen
          key={screen.name}
          name={screen.name}
          initialParams={screen.initialParams}
          getId={screen.getId}
          options={createOptions(screen)}
        >
          {(props) => {
            const content = (
              <ScreenContent source={screen.source} isPopup={screen.isPopup} {...props} />
            );
            return screen.header ? <MeasuredInsets>{content}</MeasuredInsets> : content;
          }}
        </Stack.Screen>
      ))}
    </Stack.Navigator>
  );
}

const styles = StyleSheet.create({ header: { backgroundColor: color._WHITE } });

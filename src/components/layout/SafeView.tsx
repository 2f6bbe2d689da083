import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { color } from '#/components/theme/colors';

/** A white page that keeps its content clear of notches and system bars. */
export function SafeView({
  style,
  testID,
  children,
}: {
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children?: ReactNode;
}) {
  return (
    <SafeAreaView testID={testID} style={[{ flex: 1, backgroundColor: color._WHITE }, style]}>
      {children}
    </SafeAreaView>
  );
}

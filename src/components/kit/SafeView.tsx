import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

/** Keeps its content clear of notches and system bars. */
export function SafeView({
  style,
  children,
}: {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}) {
  return <SafeAreaView style={[{ flex: 1 }, style]}>{children}</SafeAreaView>;
}

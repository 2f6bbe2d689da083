import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import type { ReplayProps } from '#/utils/replay-class';
import { Text } from './Text';

interface HeadingProps extends ReplayProps {
  children?: ReactNode;
  style?: StyleProp<TextStyle>;
  testID?: string;
}

export function H6({ children, style, testID, fsClass }: HeadingProps) {
  return (
    <Text role="heading" style={[styles.h6, style]} testID={testID} fsClass={fsClass}>
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  h6: typography('DomineRegular', 4.5, theme.PRIMARY_COLOR),
});

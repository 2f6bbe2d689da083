import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import type { ReplayProps } from '#/utils/replay-class';
import { Text } from './Text';

interface HeadingProps extends ReplayProps {
  children?: ReactNode;
  style?: StyleProp<TextStyle>;
  numberOfLines?: number;
  testID?: string;
}

export function H6({ style, ...rest }: HeadingProps) {
  return <Text role="heading" style={[styles.h6, style]} {...rest} />;
}

const styles = StyleSheet.create({
  h6: typography('DomineRegular', 4.5, theme.PRIMARY_COLOR),
});

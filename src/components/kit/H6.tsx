import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { widthPercent } from '#/utils/frame';
import { Text } from './Text';
import { theme } from './theme/colors';
import { DomineRegular } from './theme/fonts';

interface HeadingProps {
  children?: ReactNode;
  style?: StyleProp<TextStyle>;
  numberOfLines?: number;
  testID?: string;
  /** Privacy class of the session replay. */
  fsClass?: string;
}

export function H6({ style, ...rest }: HeadingProps) {
  return <Text role="heading" style={[styles.h6, style]} {...rest} />;
}

const styles = StyleSheet.create({
  h6: { fontFamily: DomineRegular, fontSize: widthPercent(4.5), color: theme.PRIMARY_COLOR },
});

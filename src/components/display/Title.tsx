import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewProps } from 'react-native';
import { theme } from '#/components/theme/colors';
import { DomineRegular } from '#/components/theme/fonts';
import { widthPercent } from '#/utils/viewport';
import { Text } from './Text';

interface TitleProps extends ViewProps {
  title?: string;
  textStyle?: StyleProp<TextStyle>;
  numberOfLines?: number;
  children?: ReactNode;
}

/** Title of a section or a card. Children are rendered in the same text. */
export function Title({
  title,
  style,
  textStyle,
  numberOfLines,
  testID,
  accessible,
  children,
  ...rest
}: TitleProps) {
  return (
    <View
      testID={`vw_title_${testID}`}
      // Otherwise iOS would hide the heading inside.
      accessible={accessible === false}
      style={style}
      {...rest}
    >
      <Text
        role="heading"
        numberOfLines={numberOfLines}
        style={[styles.title, textStyle]}
        testID={testID}
        accessible={accessible !== false}
      >
        {title}
        {children}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  title: {
    fontFamily: DomineRegular,
    color: theme.PRIMARY_COLOR,
    lineHeight: widthPercent(8),
    letterSpacing: -1.2,
  },
});

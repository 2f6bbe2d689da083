import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewProps } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { widthPercent } from '#/utils/frame';
import { Text } from './Text';
import { theme } from './theme/colors';
import { DomineRegular } from './theme/fonts';

interface TitleProps extends ViewProps {
  title?: string;
  textStyle?: StyleProp<TextStyle>;
  numberOfLines?: number;
  children?: ReactNode;
}

/** Title of a section or a card. Children run on in the same text. */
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
    <View testID={`vw_title_${testID}`} style={style} {...rest}>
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

export function HeaderTitle({ children }: { children?: ReactNode }) {
  return (
    <Text role="heading" style={styles.header} testID="txt_header_title">
      {children}
    </Text>
  );
}

const wave = 'M0 4c5 0 5-3 10-3s5 3 10 3 5-3 10-3 5 3 10 3';

/** The wavy line under titles and between sections. */
export function WavyBorder({ style }: { style?: ViewProps['style'] }) {
  return (
    <View testID="img_wavy_border" aria-hidden style={[styles.wavyBorderStyle, style]}>
      <Svg width="100%" height="100%" viewBox="0 0 400 5" preserveAspectRatio="xMinYMid slice">
        {Array.from({ length: 10 }, (_, index) => (
          <Path
            // biome-ignore lint/suspicious/noArrayIndexKey: the waves are all alike and never move
            key={index}
            d={wave}
            transform={`translate(${index * 40} 0)`}
            fill="none"
            stroke={theme.PRIMARY_COLOR}
            strokeWidth={1.2}
          />
        ))}
      </Svg>
    </View>
  );
}

interface EmptyRecordProps {
  style?: ViewProps['style'];
  textStyle?: StyleProp<TextStyle>;
}

export function EmptyRecord({ style, textStyle }: EmptyRecordProps) {
  return (
    <View style={[styles.noRecordContainer, style]}>
      <Text style={[styles.noRecordTxt, textStyle]}>No record found</Text>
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
  h6: { fontFamily: DomineRegular, fontSize: widthPercent(4.5), color: theme.PRIMARY_COLOR },
  header: {
    fontFamily: DomineRegular,
    fontSize: widthPercent(10),
    color: theme.PRIMARY_TEXT_COLOR,
    fontWeight: '400',
    fontStyle: 'normal',
  },
  wavyBorderStyle: {
    width: '100%',
    height: widthPercent(2.5),
    marginTop: widthPercent(2),
    marginLeft: widthPercent(6),
  },
  noRecordContainer: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  noRecordTxt: { fontSize: widthPercent(5) },
});

import { type StyleProp, StyleSheet, type TextStyle, View, type ViewProps } from 'react-native';
import { typography } from '#/components/theme/fonts';
import { widthPercent } from '#/utils/viewport';
import { Title } from './Title';
import { WavyBorder } from './WavyBorder';

interface TitledWavyBorderProps extends Omit<ViewProps, 'testID'> {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
}

/** Heading of a section over a wavy line. */
export function TitledWavyBorder({ title, titleStyle, style, ...rest }: TitledWavyBorderProps) {
  return (
    <View {...rest} testID="vw_wavy_border" style={[styles.heading, style]}>
      <Title title={title} testID="vw_title_wavy_border" textStyle={[styles.title, titleStyle]} />
      <WavyBorder />
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { marginHorizontal: widthPercent(6) },
  title: typography('DomineRegular', 6),
});

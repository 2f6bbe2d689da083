import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { getMessageFromTemplate } from '#/utils/texts';
import { widthPercent } from '#/utils/viewport';

interface SubHeaderProps {
  title?: string;
  subTitle?: string;
  step?: number | string;
  /** Text such as "Step {step} of 3". */
  totalStep?: string;
  headerWrapperStyle?: StyleProp<ViewStyle>;
  titleTextStyle?: StyleProp<TextStyle>;
  subTitleTextStyle?: StyleProp<TextStyle>;
  stepIndicatorStyle?: StyleProp<TextStyle>;
}

export function SubHeader({
  title,
  subTitle,
  step = '',
  totalStep = '',
  headerWrapperStyle,
  titleTextStyle,
  subTitleTextStyle,
  stepIndicatorStyle,
}: SubHeaderProps) {
  return (
    <View style={[styles.wrapper, headerWrapperStyle]} testID="vw_sub_header">
      <Text role="heading" style={[styles.title, titleTextStyle]} testID="txt_sub_header_title">
        {title}
      </Text>
      <Text style={[styles.line, subTitleTextStyle]} testID="txt_sub_header_subtitle">
        {subTitle}
      </Text>
      <Text style={[styles.line, stepIndicatorStyle]} testID="txt_sub_header_step">
        {getMessageFromTemplate(totalStep, { step })}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  wrapper: {
    gap: widthPercent(2),
    marginHorizontal: widthPercent(7),
    marginVertical: widthPercent(5),
  },
  title: { marginEnd: widthPercent(6), ...typography('DomineRegular', 8, color._16161D) },
  line: typography('SourceSansProRegular', [3, 4], color._6C767F),
});

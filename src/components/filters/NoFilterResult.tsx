import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Title } from '#/components/display/Title';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { centered, widthPercent } from '#/utils/viewport';

interface NoFilterResultProps {
  noResultTitle?: string;
  textContainerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<ViewStyle>;
  titleTextStyle?: StyleProp<TextStyle>;
}

/** Shown when no entry of a list matches the filters. */
export function NoFilterResult({
  noResultTitle,
  textContainerStyle,
  textStyle,
  titleTextStyle,
}: NoFilterResultProps) {
  return (
    <View style={[styles.box, textContainerStyle]} testID="vw_no_filter_result">
      <Title
        title={noResultTitle}
        style={textStyle}
        textStyle={[styles.title, titleTextStyle]}
        testID="no_filter_result"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { ...centered, padding: widthPercent(6) },
  title: { textAlign: 'center', ...typography('DomineRegular', 'h3', color._BLACK) },
});

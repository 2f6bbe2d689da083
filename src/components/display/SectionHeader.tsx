import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { COLOR } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { widthPercent } from '#/utils/viewport';
import { Text } from './Text';

interface SectionHeaderProps {
  headerText?: string;
  subHeaderText?: string;
  headerContainerStyle?: StyleProp<ViewStyle>;
  headerContentStyle?: StyleProp<ViewStyle>;
  /** Style of `headerText`. */
  headerTestStyle?: StyleProp<TextStyle>;
  subHeaderTextStyle?: StyleProp<TextStyle>;
  /** 0 for no limit. */
  subHeaderTextNumberOfLines?: number;
  testID?: string;
  titleTestID?: string;
  subtitleTestID?: string;
}

export function SectionHeader({
  headerText,
  subHeaderText,
  headerContainerStyle,
  headerContentStyle,
  headerTestStyle,
  subHeaderTextStyle,
  subHeaderTextNumberOfLines = 2,
  testID = 'section_header_container',
  titleTestID = 'section_header_title',
  subtitleTestID = 'section_header_subtitle',
}: SectionHeaderProps) {
  return (
    <View style={[styles.hed_container, headerContainerStyle]} testID={testID}>
      <View
        style={[styles.hed_content, headerContentStyle]}
        testID="section_header_content_container"
      >
        <Text
          role="heading"
          style={[styles.hed_header, !headerText && styles.empty, headerTestStyle]}
          testID={titleTestID}
        >
          {headerText}
        </Text>
        <Text
          numberOfLines={subHeaderTextNumberOfLines}
          style={[styles.hed_subText, subHeaderTextStyle]}
          testID={subtitleTestID}
        >
          {subHeaderText}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  hed_container: { paddingHorizontal: widthPercent(4), backgroundColor: COLOR.WHITE },
  hed_content: { marginTop: widthPercent(4) },
  hed_header: typography('NotoSansBold', 'h2', COLOR.PRIMARY_TEXT),
  // Browsers give an empty text no height.
  empty: { minHeight: widthPercent(9.5) },
  hed_subText: typography('NotoSansRegular', [3.5, 5.5], COLOR.SECONDARY_TEXT),
});

import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Text } from '#/components/display/Text';
import { COLOR, color } from '#/components/theme/colors';
import { NotoSansRegular, typography } from '#/components/theme/fonts';
import { useTranslate } from '#/i18n/use-translate';
import { centered, surface, widthPercent } from '#/utils/viewport';
import { TouchableWrapper } from './Touchable';

interface SeeAllWrapperProps {
  testID?: string;
  textStyle?: StyleProp<TextStyle>;
  onPress?: () => void;
  wrapperStyle?: StyleProp<ViewStyle>;
}

/** The last tile of a row, which opens the whole list. */
export function SeeAllWrapper({ testID, textStyle, onPress, wrapperStyle }: SeeAllWrapperProps) {
  const { Translate } = useTranslate();
  return (
    <TouchableWrapper
      onPress={onPress && (() => onPress())}
      style={[styles.eaf_seeAllContainerStyle, wrapperStyle]}
      testID={testID}
    >
      <Text
        style={[styles.corvane_seeAllText, styles.eaf_seeAllTextStyle, textStyle]}
        testID="seeAll_label"
      >
        {Translate.homeview_see_all_btn}
      </Text>
    </TouchableWrapper>
  );
}

const styles = StyleSheet.create({
  corvane_seeAllText: typography('NotoSansSemiBold', 'xSmall', COLOR.PRIMARY_BLUE),
  eaf_seeAllContainerStyle: {
    ...centered,
    width: widthPercent(21),
    minHeight: 44,
    marginEnd: widthPercent(4),
    paddingStart: widthPercent(2),
    ...surface(color._F4FAFF, 2),
  },
  eaf_seeAllTextStyle: {
    paddingTop: widthPercent(2),
    fontFamily: NotoSansRegular,
  },
});

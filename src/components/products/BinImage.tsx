import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Icon } from '#/components/display/Icon';
import { color } from '#/components/theme/colors';
import { useTranslate } from '#/i18n/use-translate';
import { centered, circle, widthPercent } from '#/utils/viewport';

interface BinImageProps {
  onClick: () => void;
  testID?: string;
  viewTestID?: string;
  binImageWrapperStyle?: StyleProp<ViewStyle>;
  binImageStyle?: StyleProp<TextStyle>;
}

export function BinImage({
  onClick,
  testID = '',
  viewTestID,
  binImageWrapperStyle,
  binImageStyle,
}: BinImageProps) {
  const { Translate } = useTranslate();
  return (
    <TouchableWrapper
      testID={`pressable_bin_image_${testID}`}
      aria-label={Translate.Quantity_Picker_Remove}
      onPress={() => onClick()}
      hitSlop={(44 - side) / 2}
    >
      <View
        testID={viewTestID ?? `vw_bin_image_wrapper${testID}`}
        style={[styles.circle, binImageWrapperStyle]}
      >
        <Icon
          type={Icon.Types.FontAwesome}
          name="trash-o"
          size={widthPercent(5)}
          color={color._171717}
          style={binImageStyle}
          testID="bin_image"
        />
      </View>
    </TouchableWrapper>
  );
}

const side = widthPercent(6);

const styles = StyleSheet.create({
  circle: { ...circle(side), ...centered, backgroundColor: color._F3F5F6 },
});

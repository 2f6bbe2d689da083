import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { useTranslate } from '#/i18n/use-translate';
import { centered, surface, widthPercent } from '#/utils/viewport';

interface QuantityFrameProps {
  quantity?: number | string;
  /** Suffix of the test ids. */
  testID?: string;
  /** True for the number alone. */
  isNewDesignEnabled?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export function QuantityFrame({
  quantity,
  testID = '',
  isNewDesignEnabled = false,
  style,
  textStyle,
}: QuantityFrameProps) {
  const { Translate } = useTranslate();
  return (
    <View testID={`vw_qty_frame_wrapper${testID}`} style={[styles.quantityBox, style]}>
      <Text testID={`txt_qty${testID}`} style={[styles.quantity, textStyle]}>
        {`${isNewDesignEnabled ? '' : `${Translate.Product_Quantity}:`} ${quantity}`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  quantityBox: { ...centered, padding: widthPercent(2), ...surface(color._F3F5F6, 2) },
  quantity: typography('SourceSansProSemiBold', [3, 4], color._BLACK),
});

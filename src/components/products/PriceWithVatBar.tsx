import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { centered, surface, widthPercent } from '#/utils/viewport';

interface PriceWithVatBarProps {
  title?: string;
  style?: StyleProp<ViewStyle>;
}

/** Says whether prices include taxes, in countries that require it; elsewhere it renders a gap. */
export function PriceWithVatBar({ title, style }: PriceWithVatBarProps) {
  const { hideTaxNote } = useLocalFeatureFlag();
  if (hideTaxNote) {
    return <View style={{ marginTop: widthPercent(8) }} />;
  }
  return (
    <View style={[styles.vatBar, style]} testID="vw_price_with_vat">
      <Text style={styles.vatText} testID="txt_price_with_vat">
        {title}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  vatBar: {
    ...centered,
    paddingVertical: widthPercent(0.5),
    paddingHorizontal: widthPercent(4),
    ...surface(color._f2f8fd, 100, color._7FB9EC),
    borderStyle: 'dashed',
  },
  vatText: { textAlign: 'center', ...typography('SourceSansProBold', 4, color._171717) },
});

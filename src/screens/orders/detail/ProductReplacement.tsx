import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { centeredRow, surface, widthPercent } from '#/utils/viewport';

interface ProductReplacementProps {
  title?: string;
  icon?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Says below an order that products were replaced by others. */
export function ProductReplacement({ title, icon, style }: ProductReplacementProps) {
  return (
    <View testID="product_replacement" style={[styles.replacement, style]}>
      {!!icon && <View>{icon}</View>}
      <Text testID="product_replacement_title" style={styles.replacementText}>
        {title}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  replacement: {
    ...centeredRow,
    gap: widthPercent(2),
    padding: widthPercent(3),
    ...surface(color._f2f8fd, 3, color._7FB9EC),
    borderStyle: 'dashed',
  },
  replacementText: { flex: 1, ...typography('SourceSansProRegular', 3.5, color._171717) },
});

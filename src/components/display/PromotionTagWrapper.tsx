import { StyleSheet, View } from 'react-native';
import { color } from '#/components/theme/colors';
import { surface, widthPercent } from '#/utils/viewport';
import type { BoxProps } from './ItemSeparator';

/** The ticket-shaped border of a promotion's text. */
export function PromotionTagWrapper({ style, children }: BoxProps) {
  return <View style={[styles.promotion, style]}>{children}</View>;
}

const styles = StyleSheet.create({
  promotion: {
    alignSelf: 'flex-start',
    paddingVertical: widthPercent(1.5),
    paddingHorizontal: widthPercent(3),
    ...surface(color._FFF2D9, 1.5),
    borderStartWidth: widthPercent(1),
    borderStartColor: color._FFAD0F,
  },
});

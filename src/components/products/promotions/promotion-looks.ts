import type { ViewStyle } from 'react-native';
import { color } from '#/components/theme/colors';
import { widthPercent } from '#/utils/viewport';

/** Style of the promotion whose products are listed. */
export const selectedPromotionStyle: ViewStyle = {
  borderWidth: widthPercent(0.5),
  borderColor: color._0073DA,
  boxShadow: `0 2px 12px ${color._7FB9EC}`,
};

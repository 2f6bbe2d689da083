import type { TextStyle } from 'react-native';
import { widthPercent } from '#/utils/frame';
import { color } from '../theme/colors';
import { boldFamilies, SourceSansProRegular } from '../theme/fonts';

const bold: TextStyle = {
  color: color._Neutral_Black,
  fontFamily: SourceSansProRegular,
  fontSize: widthPercent(5),
  fontWeight: '700',
};

/** How bold text and links look in every text that comes as HTML. */
export function getTagsStyle(extra?: TextStyle): Record<'b' | 'strong' | 'a', TextStyle> {
  const strong = { ...bold, ...extra };
  strong.fontFamily = boldFamilies[strong.fontFamily ?? ''] ?? strong.fontFamily;
  return {
    b: strong,
    strong,
    a: { color: color._0073DA, textDecorationLine: 'underline', fontWeight: '400' },
  };
}

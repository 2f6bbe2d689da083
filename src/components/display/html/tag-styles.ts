import type { TextStyle } from 'react-native';
import { color } from '#/components/theme/colors';
import { getBold, SourceSansProRegular } from '#/components/theme/fonts';
import { widthPercent } from '#/utils/viewport';

const plain: TextStyle = { color: color._Neutral_Black, fontSize: widthPercent(5) };

/** How bold text and links look in every text that comes as HTML. */
export function getTagsStyle(extra?: TextStyle): Record<'b' | 'strong' | 'a', TextStyle> {
  const fontFamily = getBold(extra?.fontFamily ?? SourceSansProRegular);
  const strong = { ...plain, ...extra, fontFamily };
  return {
    b: strong,
    strong,
    a: { color: color._0073DA, textDecorationLine: 'underline' },
  };
}

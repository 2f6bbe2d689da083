import type { TextStyle } from 'react-native';
import { widthPercent } from '#/utils/frame';
import { color } from '../theme/colors';
import { getBold, SourceSansProRegular } from '../theme/fonts';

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

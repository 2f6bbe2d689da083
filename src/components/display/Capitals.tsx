import { Platform } from 'react-native';
import { useLanguage } from '#/hooks/language/use-language';
import { useTextLanguage } from '#/hooks/language/use-text-language';
import type { ProductText } from '#/types/products';
import { Capitalize, toCapitals } from '#/utils/texts';
import { Text, type TextProps } from './Text';

interface CapitalsProps extends Omit<TextProps, 'children' | 'value' | 'isHtml'> {
  text: ProductText | null | undefined;
  /** Makes only the first letter of each word a capital. */
  isTitle?: boolean;
}

/**
 * Capitalises a text by the rules of its language: in Turkish the capital of "i" is "İ".
 * `textTransform` alone would use the rules of the phone's language.
 */
export function Capitals({ text, isTitle = false, style, ...rest }: CapitalsProps) {
  const { getLocaleValue } = useLanguage();
  const language = useTextLanguage()(text);
  const value = getLocaleValue(text);
  if (Platform.OS === 'web') {
    // Changes the look only: screen readers would spell a word that is written in capitals. `lang`
    // makes them read in the text's language.
    const look = { textTransform: isTitle ? 'capitalize' : 'uppercase' } as const;
    return (
      <Text {...rest} {...{ lang: language.replace('_', '-') }} style={[style, look]}>
        {value}
      </Text>
    );
  }
  return (
    <Text {...rest} style={style}>
      {(isTitle ? Capitalize : toCapitals)(value, language)}
    </Text>
  );
}

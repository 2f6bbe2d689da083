import { Platform } from 'react-native';
import type { ProductText } from '#/domain/pricing/types';
import { useLanguage } from '#/hooks/language/use-language';
import { useTextLanguage } from '#/hooks/language/use-text-language';
import { Capitalize, toCapitals } from '#/utils/texts';
import { Text, type TextProps } from './Text';

interface CapitalsProps extends Omit<TextProps, 'children' | 'value' | 'isHtml'> {
  text: ProductText | null | undefined;
  /** Makes only the first letter of each word a capital. */
  isTitle?: boolean;
}

/**
 * A text in capitals, as its own language has them: in Turkish that of "i" is "İ". A style alone would
 * take those of the phone's language.
 */
export function Capitals({ text, isTitle = false, style, ...rest }: CapitalsProps) {
  const { getLocaleValue } = useLanguage();
  const language = useTextLanguage()(text);
  const value = getLocaleValue(text);
  if (Platform.OS === 'web') {
    // Screen readers spell a word that is written in capitals, and read on in the text's language.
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

import { StyleSheet } from 'react-native';
import { RichText } from '#/components/display/RichText';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { highlightAnswer, highlightStyle } from './highlight';

/** An answer with its HTML markup. It opens its links itself. */
export function Answer({ value, search = '' }: { value: string; search?: string }) {
  return (
    <RichText
      value={highlightAnswer(value, search)}
      richTextStyle={styles.text}
      tagsStyle={search ? { span: highlightStyle } : undefined}
    />
  );
}

const styles = StyleSheet.create({
  text: typography('SourceSansProRegular', [3.8, 5.6], color._565E66),
});

import { StyleSheet } from 'react-native';
import { RichText } from '#/components/display/RichText';
import { color } from '#/components/theme/colors';
import { SourceSansProRegular } from '#/components/theme/fonts';
import { widthPercent } from '#/utils/viewport';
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
  text: {
    fontFamily: SourceSansProRegular,
    fontSize: widthPercent(3.8),
    lineHeight: widthPercent(5.6),
    color: color._565E66,
  },
});

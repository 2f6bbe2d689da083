import { StyleSheet, View } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Icon } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { color, theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { getLanguageWithFallback } from '#/utils/languages';
import { centeredRow, widthPercent } from '#/utils/viewport';
import { Answer } from './Answer';
import type { FaqQuestionRecord } from './faqs';
import { HighlightedText } from './highlight';
import type { FaqState } from './use-faq';

/** New design: the questions under the titles of their sections. A press shows the answer. */
export function QuestionList({ faq }: { faq: FaqState }) {
  const code = faq.currentLanguageCode;
  return faq.contentData
    .flatMap(({ section }) => section)
    .map(({ id, title, faqs }) => (
      <View key={id} style={styles.section}>
        {Boolean(getLanguageWithFallback(title, code)) && (
          <Text role="heading" aria-level={2} style={styles.title}>
            {getLanguageWithFallback(title, code)}
          </Text>
        )}
        {faqs.map((question) => (
          <QuestionRow key={question.id} question={question} faq={faq} />
        ))}
      </View>
    ));
}

function QuestionRow({ question, faq }: { question: FaqQuestionRecord; faq: FaqState }) {
  const { id, isExpanded = false } = question;
  const isOpen = faq.isToggled(id) !== isExpanded;
  const text = getLanguageWithFallback(question.question, faq.currentLanguageCode);
  const answer = getLanguageWithFallback(question.answer, faq.currentLanguageCode);
  if (!text) return null;
  return (
    <View style={styles.row}>
      <TouchableWrapper
        aria-expanded={isOpen}
        aria-label={text}
        onPress={() => faq.toggle(id)}
        style={styles.question}
      >
        <Text style={styles.questionText}>
          <HighlightedText text={text} search={faq.searchText} />
        </Text>
        <Icon
          type={Icon.Types.MaterialCommunityIcons}
          name={isOpen ? 'chevron-up' : 'chevron-down'}
          size={24}
          color={theme.PRIMARY_COLOR}
        />
      </TouchableWrapper>
      {isOpen && !!answer && (
        <View style={styles.answer}>
          <Answer value={answer} search={faq.searchText} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginBottom: widthPercent(5) },
  title: {
    marginBottom: widthPercent(1),
    ...typography('NotoSansBold', 'bodyLarge', color._171717),
  },
  row: { borderBottomWidth: 1, borderBottomColor: color._E0E4E8 },
  question: {
    ...centeredRow,
    gap: widthPercent(3),
    minHeight: 52,
    paddingVertical: widthPercent(2.5),
  },
  questionText: { flex: 1, ...typography('SourceSansProSemiBold', [4, 5.6], color._171717) },
  answer: { paddingBottom: widthPercent(4) },
});

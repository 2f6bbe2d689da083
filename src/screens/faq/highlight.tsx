import { Text, type TextStyle } from 'react-native';
import { COLOR } from '#/components/theme/colors';
import { escapeRegExp, splitByHtmlTags } from '#/constants';

export const highlightStyle: TextStyle = {
  color: COLOR.WHITE,
  backgroundColor: COLOR.DODGER_BLUE,
};

const createPattern = (search: string) => new RegExp(`(${escapeRegExp(search)})`, 'gi');

/** An HTML entity such as "&nbsp;". */
const htmlEntity = /(&#?\w+;)/;

/** Highlights the search text in the answer's HTML, but never inside tags and entities. */
export function highlightAnswer(answer: string, search: string): string {
  if (!search) return answer;
  const pattern = createPattern(search);
  const mark = (text: string) =>
    htmlEntity.test(text) ? text : text.replace(pattern, '<span>$1</span>');
  return splitByHtmlTags(answer)
    .map((part) => (part.startsWith('<') ? part : part.split(htmlEntity).map(mark).join('')))
    .join('');
}

export function HighlightedText({ text, search }: { text: string; search: string }) {
  if (!search) return text;
  return text.split(createPattern(search)).map((piece, index) => (
    // Every second part matches the search.
    // biome-ignore lint/suspicious/noArrayIndexKey: static list
    <Text key={index} style={index % 2 === 1 && highlightStyle}>
      {piece}
    </Text>
  ));
}

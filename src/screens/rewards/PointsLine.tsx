import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { useTranslate } from '#/i18n/use-translate';

interface PointsLineProps {
  text?: string;
  style?: StyleProp<TextStyle>;
  testID: string;
}

/** One line of a row of the points history; a long text is cut. */
export function PointsLine({ text, style, testID }: PointsLineProps) {
  return (
    <Text numberOfLines={1} style={[styles.text, style]} testID={testID}>
      {text}
    </Text>
  );
}

interface PointsChangeProps {
  /** Whole points; negative if they were spent. */
  points: number;
  pointsLabel: string;
  pointFormat: (points: number) => string;
  style?: StyleProp<TextStyle>;
}

/** The change in the store's points. */
export function PointsChange({ points, pointsLabel, pointFormat, style }: PointsChangeProps) {
  const { pluralizePoints } = useTranslate();
  const sign = points > 0 ? '+ ' : '';
  return (
    <PointsLine
      text={pluralizePoints(`${sign}${pointFormat(points)} ${pointsLabel}`, points)}
      style={style}
      testID="points_text"
    />
  );
}

const styles = StyleSheet.create({
  text: { flexShrink: 1, ...typography('SourceSansProRegular', 'small', color._6C767F) },
});

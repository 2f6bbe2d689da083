import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Text } from '#/components/kit/Text';
import { color } from '#/components/kit/theme/colors';
import { SourceSansProRegular, SourceSansProSemiBold } from '#/components/kit/theme/fonts';
import { readNumber } from '#/utils/decimals';
import { widthPercent } from '#/utils/frame';

interface PointsCardProps {
  data: {
    title?: string;
    /** In place of the title. */
    description?: string;
    subtitle?: string;
    points?: number | string | null;
    date?: string;
  };
  pointsLabel: string;
  pointFormat: (points: number) => string;
}

/** A row of the classic points history. */
export function PointsCard({ data, pointsLabel, pointFormat }: PointsCardProps) {
  const { date, description, subtitle, title } = data;
  const points = Math.trunc(readNumber(data.points));
  const isGain = points > 0;
  return (
    <View style={styles.card} testID="vw_main_points_card_container">
      <View style={styles.texts}>
        <Line text={description || title} style={styles.title} testID="title_text" />
        <Line text={subtitle} testID="date_text" />
      </View>
      <View style={styles.amount} testID="vw_points_container">
        <Line
          text={`${isGain ? '+ ' : ''}${pointFormat(points)} ${pointsLabel}`}
          style={[styles.title, isGain && styles.gain]}
          testID="points_text"
        />
        <Line text={date} testID="date_text" />
      </View>
    </View>
  );
}

interface LineProps {
  text?: string;
  style?: StyleProp<TextStyle>;
  testID: string;
}

function Line({ text, style, testID }: LineProps) {
  return (
    <Text numberOfLines={1} style={[styles.text, style]} testID={testID}>
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: widthPercent(3), paddingVertical: widthPercent(3) },
  texts: { flex: 1, gap: widthPercent(1) },
  amount: { alignItems: 'flex-end', gap: widthPercent(1) },
  text: {
    fontFamily: SourceSansProRegular,
    fontSize: widthPercent(3.5),
    lineHeight: widthPercent(5),
    color: color._6C767F,
  },
  title: {
    fontFamily: SourceSansProSemiBold,
    fontSize: widthPercent(4),
    lineHeight: widthPercent(5.5),
    color: color._171717,
  },
  gain: { color: color._success },
});

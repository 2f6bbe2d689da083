import { StyleSheet, View } from 'react-native';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { toNumber } from '#/utils/decimals';
import { widthPercent } from '#/utils/viewport';
import { PointsChange, PointsLine } from '../PointsLine';

interface PointsCardProps {
  data: {
    title?: string;
    /** Replaces the title. */
    description?: string;
    subtitle?: string;
    points?: number | string | null;
    date?: string;
  };
  pointsLabel: string;
  pointFormat: (points: number) => string;
  testID?: string;
}

/** A row of the classic points history, unless the country has `NewPointsCard`. */
export function PointsCard({
  data,
  pointsLabel,
  pointFormat,
  testID = 'vw_main_points_card_container',
}: PointsCardProps) {
  const { date, description, subtitle, title } = data;
  const points = Math.trunc(toNumber(data.points));
  return (
    <View style={styles.card} testID={testID}>
      <View style={styles.texts}>
        <PointsLine text={description || title} style={styles.title} testID="title_text" />
        <PointsLine text={subtitle} testID="date_text" />
      </View>
      <View style={styles.amount} testID="vw_points_container">
        <PointsChange
          {...{ points, pointsLabel, pointFormat }}
          style={[styles.title, points > 0 && styles.gain]}
        />
        <PointsLine text={date} testID="date_text" />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: widthPercent(3), paddingVertical: widthPercent(3) },
  texts: { flex: 1, gap: widthPercent(1) },
  amount: { alignItems: 'flex-end', gap: widthPercent(1) },
  title: typography('SourceSansProSemiBold', 'body', color._171717),
  gain: { color: color._success },
});

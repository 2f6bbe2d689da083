import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { useCurrencyFormatter } from '#/hooks/app/use-currency-formatter';
import { useTranslate } from '#/i18n/use-translate';
import { surface, widthPercent } from '#/utils/viewport';

interface ChallengePointsProps {
  /** Says if the points are earned already. */
  label: string;
  points: number;
}

export function ChallengePoints({ label, points }: ChallengePointsProps) {
  const { pluralizePoints, SellMoreViewTranslation: texts } = useTranslate();
  const { pointFormat } = useCurrencyFormatter();
  return (
    <View style={styles.box} testID="challenge_points">
      <View style={styles.badge}>
        <Text style={styles.label}>{label}</Text>
      </View>
      <View style={styles.pill}>
        <Text style={styles.points}>
          {pluralizePoints(`${pointFormat(points)} ${texts.HomeView_points}`, points)}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignSelf: 'center', alignItems: 'center', maxWidth: '90%' },
  badge: {
    zIndex: 1,
    marginBottom: -widthPercent(2.5),
    paddingVertical: widthPercent(0.8),
    paddingHorizontal: widthPercent(3),
    ...surface(color._Primary_Yellow, 2),
  },
  label: { textAlign: 'center', ...typography('SourceSansProSemiBold', [3.6, 5], color._171717) },
  pill: {
    minWidth: widthPercent(44),
    paddingTop: widthPercent(4),
    paddingBottom: widthPercent(2.5),
    paddingHorizontal: widthPercent(6),
    ...surface(color._WHITE, 10),
  },
  points: { textAlign: 'center', ...typography('SourceSansProBold', 'h4', color._French_Violet) },
});

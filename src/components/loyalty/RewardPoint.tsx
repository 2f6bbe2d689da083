import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Capitals } from '#/components/display/Capitals';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { SourceSansProBold, SourceSansProRegular } from '#/components/theme/fonts';
import type { TranslationResult } from '#/i18n/translation';
import { appImages } from '#/resources/icons/app-images';
import { centeredRow, surface, widthPercent } from '#/utils/viewport';

interface RewardPointProps {
  /** Formatted points. */
  totalRewardPoints: string | number;
  translate: TranslationResult['Translate'];
  /** Unit of the points, in languages where the word depends on the number. */
  textForPoland?: string;
  pointVal?: StyleProp<TextStyle>;
  pointLabel?: StyleProp<TextStyle>;
}

export function RewardPoint({
  totalRewardPoints,
  translate,
  textForPoland,
  pointVal,
  pointLabel,
}: RewardPointProps) {
  return (
    <View style={styles.chip} testID="vw_reward_point">
      <Text style={[styles.text, styles.value, pointVal]}>{totalRewardPoints}</Text>
      <Capitals
        text={textForPoland ?? translate.RewardView_targetTab_monthlyTarget_pointsText}
        style={[styles.text, styles.label, pointLabel]}
      />
      <appImages.medalIconImage width={widthPercent(8)} height={widthPercent(8)} />
    </View>
  );
}

const styles = StyleSheet.create({
  chip: {
    ...centeredRow,
    alignSelf: 'center',
    gap: widthPercent(2),
    paddingVertical: widthPercent(1),
    paddingHorizontal: widthPercent(3),
    ...surface(color._Primary_Yellow, 4.5),
  },
  text: { flexShrink: 1, fontSize: widthPercent(4), letterSpacing: 1, color: color._171717 },
  value: { fontFamily: SourceSansProBold },
  label: { fontFamily: SourceSansProRegular },
});

import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { StepProgressBar } from '#/components/loyalty/StepProgressBar';
import { useTranslate } from '#/i18n/use-translate';
import type { TargetLevel } from '#/utils/targets/levels';

interface LevelProgressBarProps {
  level: TargetLevel;
  /** Amount that the store has ordered. */
  currentValue: number;
  pointsLabel?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  'aria-label': string;
}

export function LevelProgressBar({ level, ...bar }: LevelProgressBarProps) {
  const { Translate } = useTranslate();
  return (
    <StepProgressBar
      {...bar}
      steps={level.steps}
      minValue={level.minDollarTarget}
      maxValue={level.maxDollarTarget}
      isFilledLevel
      isFormatCurrency
      stepHeaderText={Translate.JoinCampaign_congrats_label}
    />
  );
}

import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { COLOR } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { STATUS } from '#/constants';
import { useTranslate } from '#/i18n/use-translate';
import { getIconAndStatus, getProgressPercentageValue } from '#/utils/targets/status';
import type { TargetBarModel, TargetStep } from '#/utils/targets/step-models';
import { getMessageFromTemplate } from '#/utils/texts';
import { centered, centeredRow, widthPercent } from '#/utils/viewport';

interface ProgressStepDescriptionProps {
  step: TargetStep;
  /** The bar that contains the step. */
  progressBarModel: TargetBarModel;
  status?: string;
  targetType?: string;
}

function getBackground(isReached: boolean, percent: number, status?: string): string {
  if (isReached) return percent === 100 ? COLOR.PIGMENT_GREEN : COLOR.ROYAL_BLUE;
  return status === STATUS.FAILURE ? COLOR.ERROR : COLOR.PORCELAIN;
}

/** The text for one step of a target: its requirement, and whether it was reached. */
export function ProgressStepDescription({
  step,
  progressBarModel: { currentValue = 0, maxValue = 0 },
  status,
  targetType,
}: ProgressStepDescriptionProps) {
  const { Translate } = useTranslate();
  const isReached = currentValue >= (step.targetValue ?? 0);
  const icon = getIconAndStatus({
    levelUnlocked: isReached,
    status: step.stepStatus ?? status,
    targetData: { targetType },
  });
  const percent = getProgressPercentageValue(currentValue, maxValue);
  return (
    <View style={styles.row}>
      <View
        style={[styles.circle, { backgroundColor: getBackground(isReached, percent, icon.status) }]}
      >
        {icon.stepIconName ? (
          <Icon
            type={Icon.Types.MaterialCommunityIcons}
            name={icon.stepIconName}
            size={13}
            color={COLOR.WHITE}
            shouldReverse={false}
          />
        ) : (
          <Text style={styles.number}>{step.stepNo}</Text>
        )}
      </View>
      <Text style={styles.text}>
        {getMessageFromTemplate(Translate.Opportunities_Target_Details_Step_Description, {
          amount: step.topTitle2,
        })}
      </Text>
    </View>
  );
}

const circle = widthPercent(6);

const styles = StyleSheet.create({
  row: { ...centeredRow, gap: widthPercent(2) },
  circle: { minWidth: circle, height: circle, ...centered, borderRadius: circle / 2 },
  number: typography('NotoSansSemiBold', 2.8, COLOR.PRIMARY_TEXT),
  text: { flexShrink: 1, ...typography('NotoSansRegular', 'small', COLOR.PRIMARY_TEXT) },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Icon } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { COLOR } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { STATUS } from '#/constants';
import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useTargetFormats } from '#/hooks/targets/use-target-data';
import type { FormattedTargetData } from '#/utils/targets/sales-target';
import { getVerticalProgressIndicatorData } from '#/utils/targets/step-models';
import { getMessageFromTemplate } from '#/utils/texts';
import { centered, circle, widthPercent } from '#/utils/viewport';
import { TargetSteps } from './TargetSteps';

type Level = ReturnType<typeof getVerticalProgressIndicatorData>[number];

interface LevelLook {
  background: string;
  iconName?: 'check' | 'close' | 'circle';
}

/**
 * Returns the colour and the icon of a level's circle. If the target was missed, all levels are
 * shown as missed.
 */
function getLook(
  { individualStatus }: Level,
  isOpen: boolean,
  isAllReached: boolean,
  targetStatus: string,
): LevelLook {
  if (targetStatus === STATUS.FAILURE) return { background: COLOR.ERROR, iconName: 'close' };
  if (isAllReached) return { background: COLOR.PIGMENT_GREEN, iconName: 'check' };
  if (individualStatus === STATUS.SUCCESS)
    return { background: COLOR.PRIMARY_BLUE, iconName: 'check' };
  const isRunning = isOpen && individualStatus === STATUS.INPROGRESS;
  return {
    background: isRunning ? COLOR.PRIMARY_BLUE : COLOR.GREY_CHATEAU,
    iconName: isOpen ? 'circle' : undefined,
  };
}

function getLineColor(isAllReached: boolean, targetStatus: string): string {
  if (targetStatus === STATUS.FAILURE) return COLOR.ERROR;
  return isAllReached ? COLOR.PIGMENT_GREEN : COLOR.GREY_CHATEAU;
}

/** The levels of a target, one below the other. One of them is expanded and shows its steps. */
export function VerticalStepProgressBar({ target }: { target: FormattedTargetData }) {
  const formats = useTargetFormats();
  // Where this is off, a level with more returns than orders counts as missed.
  const { showNegativeTransaction } = useLocalFeatureFlag();
  const [chosen, setChosen] = useState<number>();
  const levels = getVerticalProgressIndicatorData(target, formats, showNegativeTransaction);
  const current = levels.find(({ individualStatus }) => individualStatus !== STATUS.SUCCESS);
  const isAllReached = current === undefined;
  const openId = chosen ?? (current ?? levels.at(-1))?.id;
  const lineColor = getLineColor(isAllReached, target.status);
  return (
    <View>
      {levels.map((level) => {
        const isOpen = level.id === openId;
        const { background, iconName } = getLook(level, isOpen, isAllReached, target.status);
        return (
          <View key={level.id} style={styles.level}>
            <View style={styles.column}>
              <View style={[styles.circle, { backgroundColor: background }]}>
                <Icon
                  type={Icon.Types.MaterialCommunityIcons}
                  name={iconName}
                  size={10}
                  color={COLOR.WHITE}
                  shouldReverse={false}
                />
              </View>
              {level.id < levels.length && (
                <View style={[styles.line, { backgroundColor: lineColor }]} />
              )}
            </View>
            <View style={styles.content}>
              <TouchableWrapper
                aria-expanded={isOpen}
                onPress={() => setChosen(level.id)}
                hitSlop={10}
                testID={`target_level_${level.id}`}
              >
                <Text style={[styles.title, isOpen && { color: COLOR.CELTIC_BLUE }]}>
                  {getMessageFromTemplate(
                    formats.Translate.Opportunities_Progress_Indicator_Label,
                    {
                      X: level.X,
                      Y: level.Y,
                    },
                  )}
                </Text>
              </TouchableWrapper>
              {isOpen && (
                <TargetSteps
                  target={target}
                  model={level.stepProgressBarData}
                  status={level.individualStatus}
                  id={level.id}
                />
              )}
            </View>
          </View>
        );
      })}
    </View>
  );
}

const circleSize = widthPercent(4.5);

const styles = StyleSheet.create({
  level: { flexDirection: 'row', gap: widthPercent(3) },
  column: { alignItems: 'center' },
  circle: { ...circle(circleSize), ...centered, marginTop: widthPercent(0.5) },
  line: { flex: 1, width: 2 },
  content: { flex: 1, gap: widthPercent(2), paddingBottom: widthPercent(5) },
  title: typography('NotoSansSemiBold', [3.7, 5.5], COLOR.SECONDARY_TEXT),
});

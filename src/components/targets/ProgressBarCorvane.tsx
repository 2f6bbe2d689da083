import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { brainExecutionStatus } from '#/constants';
import { ProgressIndicator } from '#/design-system/components/progress/ProgressIndicator';
import type { TranslationResult } from '#/i18n/translation';
import { centered, circle, widthPercent } from '#/utils/viewport';
import type { PhotoTaskStep } from './ProgressBar';
import {
  countSmartOrderSteps,
  getPhotoStepIcons,
  getPhotoSteps,
  type StepIconName,
} from './photo-steps';

interface ProgressBarCorvaneProps {
  data?: Pick<PhotoTaskStep, 'stepText'>;
  translate: TranslationResult['Translate'];
  /** Status of the photo task, or of the order that is made from photos. */
  status?: string | null;
  /** True after the deadline for photos. */
  expired?: boolean;
  /** The bar shows an order that is made from photos. */
  isSOLLMEnabled?: boolean;
  /** True if the order from photos is ready, regardless of `status`. */
  isComplete?: boolean;
}

/** The steps of a photo task, or of an order created from photos, in the new design. */
export function ProgressBarCorvane({
  data,
  translate,
  status,
  expired,
  isSOLLMEnabled = false,
  isComplete = false,
}: ProgressBarCorvaneProps) {
  const done = countSmartOrderSteps(isComplete ? brainExecutionStatus.Completed : status);
  const marks = isSOLLMEnabled
    ? [1, 2, 3].map((number) => <NumberMark key={number} number={number} isDone={number <= done} />)
    : getPhotoStepIcons(status, expired).map((icon) => <IconMark key={icon} icon={icon} />);
  const texts = isSOLLMEnabled
    ? [
        translate.SmartOrderTakePhoto,
        translate.SmartOrderSubmitPhoto,
        translate.SmartOrderProcessing,
      ]
    : getPhotoSteps(translate, data?.stepText);
  return (
    <View style={[styles.box, isSOLLMEnabled && styles.turned]}>
      <View style={styles.texts}>
        {texts.map((text, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: steps are identified by their index
          <Text key={index} style={styles.text}>
            {text}
          </Text>
        ))}
      </View>
      <View style={styles.marks}>
        <ProgressIndicator
          steps={marks.length}
          titles={marks.map((Icon) => ({ Icon, title: emptyLine }))}
        />
      </View>
    </View>
  );
}

/** Keeps the height of a title, without a text. */
const emptyLine = '\u00A0';

const stepIcons: Record<StepIconName, { name: string; background: string; iconColor: string }> = {
  ok: { name: 'check', background: color._0073DA, iconColor: color._WHITE },
  fail: { name: 'close', background: color._DA291C, iconColor: color._WHITE },
  success: { name: 'check', background: color._009639, iconColor: color._WHITE },
  camera: { name: 'camera', background: color._E6E8EA, iconColor: color._171717 },
  checkList: { name: 'playlist-check', background: color._E6E8EA, iconColor: color._171717 },
};

function IconMark({ icon }: { icon: StepIconName }) {
  const { background, iconColor, name } = stepIcons[icon];
  return (
    <View style={[styles.mark, { backgroundColor: background }]}>
      <Icon
        type={Icon.Types.MaterialCommunityIcons}
        name={name}
        size={widthPercent(4)}
        color={iconColor}
        shouldReverse={false}
      />
    </View>
  );
}

function NumberMark({ number, isDone }: { number: number; isDone: boolean }) {
  if (isDone) return <IconMark icon="success" />;
  return (
    <View style={[styles.mark, { backgroundColor: color._FFE14A }]}>
      <Text maxFontSizeMultiplier={1} style={styles.number}>
        {number}
      </Text>
    </View>
  );
}

const side = widthPercent(5);

const styles = StyleSheet.create({
  box: { width: '100%', maxWidth: widthPercent(70), gap: widthPercent(1.5) },
  turned: { flexDirection: 'column-reverse' },
  texts: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    gap: widthPercent(2),
  },
  text: {
    flexShrink: 1,
    textAlign: 'center',
    ...typography('NotoSansRegular', [3, 4.2], color._565E66),
  },
  // Brings the outer marks closer to the middle of their texts, which are at the edges.
  marks: { marginHorizontal: -widthPercent(3.5) },
  mark: { ...circle(side), ...centered },
  number: typography('NotoSansBold', 3, color._005CAE),
});

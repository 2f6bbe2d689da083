import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { SourceSansProBold, typography } from '#/components/theme/fonts';
import type { TranslationResult } from '#/i18n/translation';
import { appImages } from '#/resources/icons/app-images';
import { surface, widthPercent } from '#/utils/viewport';

const icons = {
  good: { name: 'check-circle', color: color._007B2F },
  bad: { name: 'close-circle', color: color._DA291C },
} as const;

type Kind = keyof typeof icons;

function KindIcon({ kind, size }: { kind: Kind; size: number }) {
  return <Icon type={Icon.Types.MaterialCommunityIcons} {...icons[kind]} size={size} />;
}

type Texts = TranslationResult['Translate'];

interface PhotoAdviceProps {
  translate: Texts;
}

export function PhotoAdvice({ translate }: PhotoAdviceProps) {
  return (
    <View style={styles.advice}>
      <View style={styles.columns} aria-hidden testID="good_bad_section">
        <Example kind="good" />
        <Example kind="bad" />
      </View>
      <DoAndDontSection translate={translate} />
    </View>
  );
}

/** A rack seen from the front, or askew and cut off. */
function Example({ kind }: { kind: Kind }) {
  const width = widthPercent(34);
  return (
    <View style={[styles.example, { borderColor: icons[kind].color }]}>
      <View style={kind === 'bad' && styles.askew}>
        <appImages.racksSnacksImg width={width} height={width * 0.8} />
      </View>
      <View style={styles.exampleSign}>
        <KindIcon kind={kind} size={widthPercent(7)} />
      </View>
    </View>
  );
}

/** The parts of a line, with the bold ones marked. */
type Pieces = (string | { bold: string })[];

const getGoodAdvice = (texts: Texts): Pieces[] => [
  [{ bold: texts.SmartOrderDoFrontAngleOne }, texts.SmartOrderDoFrontAngleTwo],
  [
    { bold: texts.SmartOrderDoClearOne },
    texts.SmartOrderDoClearTwo,
    { bold: texts.SmartOrderDoClearThree },
  ],
  [
    texts.SmartOrderDoAlignOne,
    { bold: texts.SmartOrderDoAlignThree },
    texts.SmartOrderDoAlignFour,
    { bold: texts.SmartOrderDoAlignFive },
  ],
];

const getBadAdvice = (texts: Texts): Pieces[] => [
  [texts.SmartOrderDontSideAngle],
  [texts.SmartOrderDontBlurry],
  [texts.SmartOrderDontRed],
];

function DoAndDontSection({ translate }: PhotoAdviceProps) {
  return (
    <View style={styles.columns}>
      <Column kind="good" title={translate.SmartOrderDos} lines={getGoodAdvice(translate)} />
      <Column kind="bad" title={translate.SmartOrderDont} lines={getBadAdvice(translate)} />
    </View>
  );
}

function Column({ kind, title, lines }: { kind: Kind; title: string; lines: Pieces[] }) {
  return (
    <View style={styles.column}>
      <Text role="heading" style={[styles.title, { color: icons[kind].color }]}>
        {title}
      </Text>
      {lines.map((pieces, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the order never changes
        <View key={index} style={styles.line}>
          <KindIcon kind={kind} size={widthPercent(5)} />
          <Text style={styles.text}>{pieces.map(renderPart)}</Text>
        </View>
      ))}
    </View>
  );
}

function renderPart(piece: Pieces[number], index: number): ReactNode {
  const blank = index > 0 ? ' ' : '';
  if (typeof piece === 'string') return blank + piece;
  return (
    <Text key={piece.bold} style={[styles.text, styles.bold]}>
      {blank + piece.bold}
    </Text>
  );
}

const styles = StyleSheet.create({
  advice: { gap: widthPercent(4) },
  columns: { flexDirection: 'row', gap: widthPercent(4) },
  column: { flex: 1, gap: widthPercent(2) },
  example: {
    flex: 1,
    alignItems: 'center',
    overflow: 'hidden',
    paddingVertical: widthPercent(2),
    borderWidth: 2,
    ...surface(color._WHITE, 3),
  },
  askew: { transform: [{ translateX: widthPercent(9) }, { rotate: '14deg' }, { scale: 1.2 }] },
  exampleSign: {
    position: 'absolute',
    bottom: widthPercent(1.5),
    end: widthPercent(1.5),
    ...surface(color._WHITE, 4),
  },
  title: typography('SourceSansProSemiBold', 'h6'),
  line: { flexDirection: 'row', gap: widthPercent(1.5) },
  text: { flexShrink: 1, ...typography('SourceSansProRegular', [3.7, 5.2], color._171717) },
  bold: { fontFamily: SourceSansProBold },
});

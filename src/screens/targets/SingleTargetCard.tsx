import { StyleSheet, View } from 'react-native';
import { FastImage } from '#/components/display/FastImage';
import { Icon } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { CardView } from '#/components/layout/CardView';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { targetTypes } from '#/constants';
import { useCurrencyFormatter } from '#/hooks/app/use-currency-formatter';
import { useLanguage } from '#/hooks/language/use-language';
import { useTranslate } from '#/i18n/use-translate';
import { appImages } from '#/resources/icons/app-images';
import { toNumber } from '#/utils/decimals';
import { getTargetPoints, type TargetRecord } from '#/utils/targets/record';
import { getLayers } from '#/utils/targets/tiers';
import { centeredRow, fill, surface, widthPercent } from '#/utils/viewport';
import { TargetOrderType } from './TargetOrderType';

/** A monthly target is locked until an order has counted for it. */
type LockState = 'locked' | 'started' | 'reached';

export function getLockState(
  target: Pick<
    TargetRecord,
    | 'dollarSpend'
    | 'dollarTarget'
    | 'isMonthlyPrerequisiteTarget'
    | 'prerequisiteTargets'
    | 'targetType'
    | 'tierTableOriginal'
  >,
): LockState {
  const {
    dollarSpend,
    isMonthlyPrerequisiteTarget: hasPrerequisite,
    prerequisiteTargets: prerequisite,
  } = target;
  const goal =
    target.targetType === targetTypes.monthlyTargetLayered
      ? toNumber(getLayers(target.tierTableOriginal).at(-1)?.at(-1)?.dollarTarget)
      : target.dollarTarget;
  const prerequisiteSpend = hasPrerequisite ? toNumber(prerequisite?.dollarSpend) : 0;
  const isPrerequisiteReached =
    !hasPrerequisite || prerequisiteSpend >= toNumber(prerequisite?.dollarTarget);
  if (goal > 0 && dollarSpend >= goal && isPrerequisiteReached) return 'reached';
  return dollarSpend || prerequisiteSpend > 0 ? 'started' : 'locked';
}

interface SingleTargetCardProps {
  target: TargetRecord;
  /** Requirement of the target, as HTML. */
  description: string;
  /** Address of the picture. */
  headerImageUri?: string | null;
  /** True if the card says which orders count, and until when. */
  showTargetOrderTypeTag?: boolean;
}

/** The card at the top of a monthly target's own page. */
export function SingleTargetCard({
  target,
  description,
  headerImageUri,
  showTargetOrderTypeTag = false,
}: SingleTargetCardProps) {
  const { Translate, pluralizePoints } = useTranslate();
  const { getLocaleValue } = useLanguage();
  const { pointFormat } = useCurrencyFormatter();
  const points = getTargetPoints({ ...target, tierTable: target.tierTableOriginal ?? [] });
  const pluralize = (text: string) => pluralizePoints(text, points);
  return (
    <CardView>
      {!!headerImageUri && (
        <FastImage
          imagePath={headerImageUri}
          resizeMode="cover"
          imageWrapperStyle={styles.header}
        />
      )}
      <View style={styles.content}>
        <Text role="heading" style={styles.title}>
          {getLocaleValue(target.title)}
        </Text>
        {showTargetOrderTypeTag && <TargetOrderType target={target} />}
        <View style={styles.row}>
          <View style={styles.points}>
            <LockIcon state={getLockState(target)} />
            <Text style={styles.small}>
              {Translate.RewardView_targetTab_monthlyTarget_earnText}
            </Text>
            <Text style={styles.amount}>{pointFormat(points)}</Text>
            <Text style={styles.small}>
              {pluralize(Translate.RewardView_targetTab_monthlyTarget_pointsText)}
            </Text>
          </View>
          <View style={fill}>
            <Text isHtml style={styles.descriptionText}>
              {pluralize(description)}
            </Text>
          </View>
        </View>
      </View>
    </CardView>
  );
}

function LockIcon({ state }: { state: LockState }) {
  const size = widthPercent(7);
  if (state === 'locked') {
    return (
      <View testID="img_targetLock_icon">
        <Icon
          type={Icon.Types.MaterialIcons}
          name="lock-outline"
          size={size}
          color={color._French_Violet}
          shouldReverse={false}
        />
      </View>
    );
  }
  const StateIcon = state === 'reached' ? appImages.targetCompleteIcon : appImages.unlockIcon;
  return (
    <View testID="img_targetUnlockLock_icon">
      <StateIcon width={size} height={size} color={color._French_Violet} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    width: '100%',
    height: widthPercent(30),
    overflow: 'hidden',
    borderTopStartRadius: widthPercent(4),
    borderTopEndRadius: widthPercent(4),
  },
  content: { gap: widthPercent(3), padding: widthPercent(4) },
  title: typography('DomineBold', 'h5', color._171717),
  row: { ...centeredRow, gap: widthPercent(4) },
  points: {
    minWidth: widthPercent(24),
    maxWidth: '45%',
    alignItems: 'center',
    padding: widthPercent(3),
    ...surface(color._E9DBFB, 3),
  },
  small: { textAlign: 'center', fontSize: widthPercent(3.5), lineHeight: widthPercent(5) },
  amount: typography('SourceSansProBold', [5.5, 7], color._French_Violet),
  descriptionText: { fontSize: widthPercent(4), lineHeight: widthPercent(5.8) },
});

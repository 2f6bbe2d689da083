import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { NotoSansBold, typography } from '#/components/theme/fonts';
import { endEdge } from '#/design-system/text-edges';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useCurrencyFormatter } from '#/hooks/app/use-currency-formatter';
import { useTranslate } from '#/i18n/use-translate';
import { appImages } from '#/resources/icons/app-images';
import { centeredRow, surface, thinBorder, widthPercent } from '#/utils/viewport';
import { CalloutBanner } from '../CalloutBanner';
import { getRangeConfiguration, getUsedShare } from '../category-credit';

interface CategoryCreditBalanceCardProps {
  categoryName: string;
  limitAmount: number;
  usedAmount: number;
}

/** The credit that a store has for one category: as shares, or as amounts in the Mexican design. */
export function CategoryCreditBalanceCard(props: CategoryCreditBalanceCardProps) {
  const { isNewDesignEnabled, isNewDesignEnabledMexico } = useGBFeatureFlagHook();
  return isNewDesignEnabled && isNewDesignEnabledMexico ? (
    <CategoryCreditBalanceCardV2 {...props} />
  ) : (
    <CategoryCreditBalanceCardV1 {...props} />
  );
}

function CategoryCreditBalanceCardV1({
  categoryName,
  limitAmount,
  usedAmount,
}: CategoryCreditBalanceCardProps) {
  const { CategoryCreditBalanceCardTranslation: texts } = useTranslate();
  const share = getUsedShare(limitAmount, usedAmount);
  const range = getRangeConfiguration(share);
  const message = range.getBannerMessage?.(share, categoryName, texts);
  return (
    <View style={styles.card} testID="category_credit_card">
      <View style={styles.header}>
        <appImages.CreditBalanceIcon width={24} height={24} />
        <Text style={styles.name}>{categoryName}</Text>
      </View>
      <View>
        <Pair
          start={`${share}%`}
          end={`${100 - share}%`}
          style={styles.share}
          endStyle={[styles.bold, { color: range.percentageColor }]}
        />
        <Bar share={share} fill={range.progressBarColor} />
        <Pair
          start={texts.Category_Credit_Balance_Used_Text}
          end={texts.Category_Credit_Balance_Available_Text}
        />
      </View>
      <CalloutBanner
        visible={Boolean(message)}
        description={message}
        style={range.bannerStyle}
        svgIcon={range.bannerIcon}
      />
      <Text style={styles.footer}>{texts.Category_Credit_Balance_Footer_Text}</Text>
    </View>
  );
}

function CategoryCreditBalanceCardV2({
  categoryName,
  limitAmount,
  usedAmount,
}: CategoryCreditBalanceCardProps) {
  const { CategoryCreditBalanceCardTranslation: texts } = useTranslate();
  const { currencyFormat } = useCurrencyFormatter();
  const share = getUsedShare(limitAmount, usedAmount);
  const { progressBarColor } = getRangeConfiguration(share);
  const money = (amount: number) => currencyFormat(amount, true);
  return (
    <View style={styles.flatCard} testID="category_credit_card">
      <View>
        <Text style={styles.name}>
          {`${categoryName} ${texts.Category_Credit_Balance_Balance_Text}`}
        </Text>
        <Text style={styles.label}>
          {`${texts.Category_Credit_Balance_Total_Credit_Balance_Text}: ${money(limitAmount)}`}
        </Text>
      </View>
      <View style={styles.box}>
        <Pair
          start={money(usedAmount)}
          end={money(limitAmount - usedAmount)}
          style={[styles.amount, { color: progressBarColor }]}
          endStyle={styles.available}
        />
        <Bar share={share} fill={progressBarColor} />
        <Pair
          start={texts.Category_Credit_Balance_Credit_Used_Text}
          end={texts.Category_Credit_Balance_Credit_Available_Text}
        />
      </View>
      <View style={styles.header}>
        <Icon type={Icon.Types.Feather} name="info" size={14} color={color._565E66} />
        <Text style={[styles.footer, styles.fill]}>
          {texts.Category_Credit_Balance_Footer_Text}
        </Text>
      </View>
    </View>
  );
}

interface PairProps {
  start: string;
  end: string;
  style?: React.ComponentProps<typeof Text>['style'];
  endStyle?: React.ComponentProps<typeof Text>['style'];
}

function Pair({ start, end, style, endStyle }: PairProps) {
  return (
    <View style={styles.pair}>
      <Text style={[styles.label, style]}>{start}</Text>
      <Text style={[styles.label, { textAlign: endEdge() }, style, endStyle]}>{end}</Text>
    </View>
  );
}

function Bar({ share, fill }: { share: number; fill: string }) {
  return (
    <View style={styles.track}>
      <View style={{ width: `${share}%`, backgroundColor: fill }} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: widthPercent(2.5),
    padding: widthPercent(4),
    ...surface(color._F2F8FD, 4, color._B2D5F3),
  },
  flatCard: { gap: widthPercent(2.5), padding: widthPercent(4), ...surface(color._WHITE, 4) },
  header: { ...centeredRow, gap: widthPercent(2) },
  fill: { flex: 1 },
  name: { flexShrink: 1, ...typography('NotoSansSemiBold', 4, color._171717) },
  box: { padding: widthPercent(3.5), ...thinBorder(color._C4CBD2), borderRadius: widthPercent(2) },
  pair: { flexDirection: 'row', justifyContent: 'space-between', gap: widthPercent(3) },
  label: { flexShrink: 1, ...typography('NotoSansRegular', [3.2, 5], color._4d5256) },
  share: { fontSize: widthPercent(4), lineHeight: widthPercent(6), color: color._171717 },
  bold: { fontFamily: NotoSansBold },
  amount: typography('NotoSansBold', [4.6, 7]),
  available: { color: color._171717 },
  track: {
    flexDirection: 'row',
    height: 8,
    marginVertical: widthPercent(1.5),
    overflow: 'hidden',
    borderRadius: 4,
    backgroundColor: color._C4CBD2,
  },
  footer: typography('NotoSansRegular', 'xSmall', color._565E66),
});

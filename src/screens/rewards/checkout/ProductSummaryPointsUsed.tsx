import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/display/Text';
import { ProductSummary } from '#/components/products/ProductSummary';
import { COLOR } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useCurrencyFormatter } from '#/hooks/app/use-currency-formatter';
import { useTranslate } from '#/i18n/use-translate';
import { spacedRow, surface, widthPercent } from '#/utils/viewport';
import type { CheckoutRewards } from './use-checkout-rewards';

interface ProductSummaryPointsUsedProps {
  rewards: CheckoutRewards;
  /** The phone number that gets the reward; undefined if it isn't sent to a phone. */
  phoneNumber?: string;
}

/** The points and the cash for the order, and where it is sent. */
export function ProductSummaryPointsUsed({ rewards, phoneNumber }: ProductSummaryPointsUsedProps) {
  const { pluralizePoints, Translate } = useTranslate();
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const { currencyFormat, pointFormat } = useCurrencyFormatter();
  const { topUpPaymentConfig, totalCheckoutPoints, totalTopUpAmount } = rewards;
  const points = pluralizePoints(
    `-${pointFormat(totalCheckoutPoints)} ${Translate.Order_Content_Pts}`,
    totalCheckoutPoints,
  );
  return (
    <View>
      {isNewDesignEnabled ? (
        <View style={styles.row}>
          <Text style={styles.title}>{Translate.RewardOrderSummary_point_used}</Text>
          <Text style={styles.badge}>{points}</Text>
        </View>
      ) : (
        <ProductSummary title={Translate.RewardOrderSummary_point_used} value={points} />
      )}
      {topUpPaymentConfig.enabled && totalTopUpAmount > 0 && (
        <ProductSummary
          title={Translate.Rewards_Summary_Payment}
          value={currencyFormat(totalTopUpAmount)}
        />
      )}
      {!!phoneNumber && (
        <ProductSummary
          title={Translate.RewardOrderSummary_deliver_to_mobile_number}
          value={phoneNumber}
          hideColon
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: spacedRow,
  title: typography('NotoSansSemiBold', 4, COLOR.BLACK_TITLE),
  badge: {
    overflow: 'hidden',
    paddingVertical: widthPercent(1),
    paddingHorizontal: widthPercent(3),
    ...surface(COLOR.BLUE_VIOLET, 4),
    ...typography('NotoSansSemiBold', 3.8, COLOR.WHITE),
  },
});

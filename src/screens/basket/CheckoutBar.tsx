import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { Text } from '#/components/kit/Text';
import { COLOR, color, theme } from '#/components/kit/theme/colors';
import { NotoSansBold, NotoSansRegular, SourceSansProRegular } from '#/components/kit/theme/fonts';
import { CreditManagement } from '#/constants';
import { type OrderBarrier, useCreditData } from '#/hooks/basket/use-credit-data';
import type { ProductSettings } from '#/hooks/catalogue/use-product-settings';
import type { TranslationResult } from '#/i18n/translation';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';
import { widthPercent } from '#/utils/frame';
import { useIsBlockShown } from './credit-banners';

const reasons: Record<OrderBarrier, string> = {
  salesBlock: CreditManagement.credit_block,
  creditBlock: CreditManagement.credit_block,
  overdueInvoices: CreditManagement.credit_overdue_message,
  creditUsedUp: CreditManagement.credit_used_full_limit,
  creditExceeded: CreditManagement.credit_amount_exceeds,
  partnerBlock: CreditManagement.order_block,
};

interface CheckoutBarProps {
  translate: TranslationResult['Translate'];
  config: ProductSettings;
  onCheckoutValidation: () => void;
}

/** What the basket costs, and the way to order it, or why there is none. */
export function CheckoutBar({ translate, config, onCheckoutValidation }: CheckoutBarProps) {
  const { translateTo } = useTranslate();
  const { barrier } = useCreditData();
  const isBlockShown = useIsBlockShown();
  const isTold = isBlockShown && (barrier === 'salesBlock' || barrier === 'creditBlock');
  return (
    <View style={styles.bar} testID="basket_checkout_bar">
      {barrier && !isTold && (
        <Text style={styles.reason} testID="basket_order_barrier">
          {translateTo(reasons[barrier])}
        </Text>
      )}
      <View style={styles.row}>
        <Button
          title={translate.BasketView_checkout}
          disabled={barrier !== undefined}
          onPress={onCheckoutValidation}
          mainContainer={styles.buttonPlace}
          style={[styles.button, barrier && styles.disabledButton]}
          textStyle={[styles.buttonText, barrier && styles.disabledText]}
          testID="btn_basket_checkout"
        />
        <CartTotalValue translate={translate} config={config} />
      </View>
    </View>
  );
}

function CartTotalValue({ translate, config }: Pick<CheckoutBarProps, 'translate' | 'config'>) {
  const total = useAppSelector(
    ({ productCart }) => productCart.summaryDataValues?.basketSummary.finalAmount ?? 0,
  );
  return (
    <View style={styles.total}>
      <Text style={styles.totalLabel}>{translate.BasketView_total_label}</Text>
      <Text style={styles.totalValue} testID="txt_basket_total">
        {config.methods.currencyFormat(total)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    gap: widthPercent(2),
    paddingHorizontal: widthPercent(4),
    paddingVertical: widthPercent(3),
    borderTopWidth: 1,
    borderTopColor: color._E6E8EA,
    backgroundColor: color._WHITE,
  },
  reason: {
    fontFamily: SourceSansProRegular,
    fontSize: widthPercent(3.8),
    lineHeight: widthPercent(5.2),
    color: color._DA291C,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: widthPercent(4) },
  buttonPlace: { flex: 1, width: 'auto' },
  button: { borderRadius: widthPercent(25), backgroundColor: theme.PRIMARY_COLOR },
  disabledButton: { backgroundColor: COLOR.LIGHT_GRAY_BLUE },
  buttonText: { fontFamily: NotoSansBold, color: color._WHITE },
  disabledText: { color: color._565E66 },
  total: { flexShrink: 1, alignItems: 'flex-end' },
  totalLabel: {
    fontFamily: NotoSansRegular,
    fontSize: widthPercent(3.5),
    lineHeight: widthPercent(5),
    color: color._565E66,
  },
  totalValue: {
    fontFamily: NotoSansBold,
    fontSize: widthPercent(4.5),
    lineHeight: widthPercent(6.5),
    color: color._171717,
  },
});

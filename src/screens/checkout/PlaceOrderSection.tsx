import { FootBar, TotalAmount, TotalBar } from '#/components/products/TotalBar';
import { useCurrencyFormatter } from '#/hooks/app/use-currency-formatter';
import { useTabBarSpace } from '#/hooks/ui/use-tab-bar-space';
import { useTranslate } from '#/i18n/use-translate';
import { usePriceNotice } from './use-price-notice';

interface PlaceOrderSectionProps {
  finalAmount?: number;
  placeOrderDisabled: boolean;
  onPlaceOrderClick: () => void;
}

export function PlaceOrderSection({
  finalAmount,
  placeOrderDisabled,
  onPlaceOrderClick,
}: PlaceOrderSectionProps) {
  const { Translate } = useTranslate();
  const { currencyFormat } = useCurrencyFormatter();
  const hasNotice = usePriceNotice();
  const tabBarSpace = useTabBarSpace();
  return (
    <FootBar style={{ marginBottom: tabBarSpace }}>
      <TotalBar
        title={Translate.CheckoutView_PlaceOrder}
        disabled={placeOrderDisabled}
        onPress={onPlaceOrderClick}
        testID="cv_checkout_button"
      >
        <TotalAmount
          label={Translate.Order_Content_Total}
          value={`${currencyFormat(finalAmount)}${hasNotice ? '*' : ''}`}
          testID="cp_totalAmountText"
        />
      </TotalBar>
    </FootBar>
  );
}

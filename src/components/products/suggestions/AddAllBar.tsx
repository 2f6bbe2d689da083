import { ButtonRightArrow } from '#/components/buttons/ButtonRightArrow';
import { MissingHint } from '#/components/inputs/MissingHint';
import { useCurrencyFormatter } from '#/hooks/app/use-currency-formatter';
import { useTabBarSpace } from '#/hooks/ui/use-tab-bar-space';
import { useTranslate } from '#/i18n/use-translate';
import { FootBar } from '../TotalBar';

interface AddAllBarProps {
  /** Total price of the products. */
  amount: number;
  /** True if no product can be added. */
  isEmpty: boolean;
  onPress: () => void;
}

/** The bar at the bottom of an order's screen that adds the whole order to the basket. */
export function AddAllBar({ amount, isEmpty, onPress }: AddAllBarProps) {
  const { Translate, ValidationTranslation } = useTranslate();
  const { currencyFormat } = useCurrencyFormatter();
  return (
    <FootBar style={{ marginBottom: useTabBarSpace() }}>
      <MissingHint isShown={isEmpty} text={ValidationTranslation.nothingToAdd} />
      <ButtonRightArrow
        title={Translate.EasyOrders_easy_orders_add_all_to_basket}
        subTitle={currencyFormat(amount)}
        titleNumberOfLines={2}
        disabled={isEmpty}
        onPress={onPress}
        touchableOpacityTestID="vw_add_all_to_basket_button"
      />
    </FootBar>
  );
}

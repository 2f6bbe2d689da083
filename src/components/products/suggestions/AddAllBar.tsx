import { ButtonRightArrow } from '#/components/buttons/ButtonRightArrow';
import { MissingHint } from '#/components/inputs/MissingHint';
import { useCurrencyFormatter } from '#/hooks/app/use-currency-formatter';
import { useTabBarSpace } from '#/hooks/ui/use-tab-bar-space';
import { useTranslate } from '#/i18n/use-translate';
import { FootBar } from '../TotalBar';

interface AddAllBarProps {
  /** What the products cost together. */
  amount: number;
  /** Whether there is none that can be added. */
  isEmpty: boolean;
  onPress: () => void;
}

/** Puts a whole order into the basket, from the foot of its page. */
export function AddAllBar({ amount, isEmpty, onPress }: AddAllBarProps) {
  const { Translate, ValidationTranslation } = useTranslate();
  const { currencyFormat } = useCurrencyFormatter();
  return (
    <FootBar style={{ marginBottom: useTabBarSpace() }}>
      <MissingHint isShown={isEmpty} text={ValidationTranslation.nothingToAdd} />
      <ButtonRightArrow
        title={Translate.EasyOrders_easy_orders_add_all_to_basket}
        subTitle={currencyFormat(amount)}
        disabled={isEmpty}
        onPress={onPress}
        touchableOpacityTestID="vw_add_all_to_basket_button"
      />
    </FootBar>
  );
}

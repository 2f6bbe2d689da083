import { SuggestedOrderPopUp } from '#/components/popups/SuggestedOrderPopUp';
import type { ExpressOrderPopUpType } from '#/constants';
import { useCurrencyFormatter } from '#/hooks/app/use-currency-formatter';
import { useTranslate } from '#/i18n/use-translate';
import { AddAllToBasketModal } from './AddAllToBasketModal';

interface AddAllPopupsProps {
  isModalVisible: boolean;
  popUpType: keyof typeof ExpressOrderPopUpType;
  showSameCategoryProductPopup: boolean;
  /** Number of units that were added. */
  count: number;
  totalAmount: number;
  /** True if the rest needs an order of its own. */
  isPartOfOrder?: boolean;
  hideAddAllToBasketPopup: () => void;
  /**
   * Called by the main button of the pop-up, which either confirms the addition or asks whether to
   * add everything again.
   */
  onMainPress: () => void;
  redirectToAllProducts: () => void;
  startNewOrder: () => void;
}

/** Confirms that a whole order was added to the basket, or asks for confirmation before. */
export function AddAllPopups({ count, totalAmount, ...addAll }: AddAllPopupsProps) {
  const { Translate } = useTranslate();
  const { currencyFormat } = useCurrencyFormatter();
  return (
    <>
      <SuggestedOrderPopUp
        visible={addAll.isModalVisible}
        PopupType={addAll.popUpType}
        translate={Translate}
        count={count > 999 ? '999+' : count}
        totalAmount={currencyFormat(totalAmount)}
        isPartOfOrder={addAll.isPartOfOrder}
        onDismiss={addAll.hideAddAllToBasketPopup}
        onGoToBasket={addAll.onMainPress}
        onContinueShoppingClick={addAll.redirectToAllProducts}
        testID="addAllToBasket_popup"
      />
      <AddAllToBasketModal
        visible={addAll.showSameCategoryProductPopup}
        onGoToBasket={addAll.startNewOrder}
        onContinueShoppingClick={addAll.hideAddAllToBasketPopup}
        onCloseModal={addAll.hideAddAllToBasketPopup}
      />
    </>
  );
}

import { SuggestedOrderPopUp } from '#/components/popups/SuggestedOrderPopUp';
import { ExpressOrderPopUpType } from '#/constants';
import { useProductCounter } from '#/hooks/basket/use-product-counter';
import { useTranslate } from '#/i18n/use-translate';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { hideSameCategoryTypePopupAction } from '#/state/product-cart/actions';

interface AddAllToBasketModalProps {
  visible: boolean;
  /** Begins a new order, which empties the basket. */
  onGoToBasket: () => void;
  onContinueShoppingClick: () => void;
  onCloseModal: () => void;
  testID?: string;
}

/** Asks what to do with a basket that contains products of another category. */
export function AddAllToBasketModal({
  onCloseModal,
  testID = 'clear_already_in_cart_popup',
  ...question
}: AddAllToBasketModalProps) {
  const { Translate } = useTranslate();
  return (
    <SuggestedOrderPopUp
      {...question}
      PopupType={ExpressOrderPopUpType.AddingProductsFromOtherCategory}
      translate={Translate}
      onDismiss={onCloseModal}
      testID={testID}
    />
  );
}

/** Shows the question whenever the basket has rejected a product. Mounted once. */
export function AddAllToBasketModalWrapper() {
  const dispatch = useAppDispatch();
  const { handleAddToBasket } = useProductCounter();
  const isRequested = useAppSelector((state) => state.productCart.config.alreadyInCart?.show);
  const hideSameCategoryTypePopup = () => {
    dispatch(hideSameCategoryTypePopupAction());
  };
  return (
    isRequested && (
      <AddAllToBasketModal
        visible
        onGoToBasket={() => handleAddToBasket({ newOrder: true })}
        onCloseModal={hideSameCategoryTypePopup}
        onContinueShoppingClick={hideSameCategoryTypePopup}
      />
    )
  );
}

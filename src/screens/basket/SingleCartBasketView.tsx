import type { RefObject } from 'react';
import { getRemoteFlags } from '#/api/remote-flags';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useProductCounter } from '#/hooks/basket/use-product-counter';
import { useSubmission } from '#/hooks/forms/use-submission';
import { useTranslate } from '#/i18n/use-translate';
import { useAppStore } from '#/state/hooks';
import { showOverlayAction } from '#/state/overlay/actions';
import { selectStoreId } from '#/state/selectors';
import type { LoaderHandle } from '#/types/common';
import { CartProducts } from './CartProducts';
import { ClearBasketConfirmationModal } from './ClearBasketConfirmationModal';
import { CreditOverdueBannerContainer, SalesCreditBlockBannerContainer } from './credit-banners';
import { useBasket } from './use-basket';

interface SingleCartBasketViewProps {
  loaderRef: RefObject<LoaderHandle | null>;
  handleBackClick: () => void;
  persistedCartDataLength: number;
}

/**
 * Empties the basket, on the server first: otherwise the server's copy would restore the products.
 */
function useEmptyBasket(loaderRef: RefObject<LoaderHandle | null>) {
  const store = useAppStore();
  const { isMexico } = useLocalFeatureFlag();
  const { handleClearCategoryPersistCart, handleEmptyCart, handleSetSelectedCategoryType } =
    useProductCounter();

  const clearOnServer = async (): Promise<boolean> => {
    const { disablePersistCartAPI, isBffMultipleCartPersist } = getRemoteFlags();
    if (!isBffMultipleCartPersist || disablePersistCartAPI) return true;
    const loader = loaderRef.current;
    loader?.show();
    const isCleared = await handleClearCategoryPersistCart();
    loader?.hide();
    if (!isCleared) store.dispatch(showOverlayAction());
    return isCleared;
  };

  return useSubmission(async () => {
    const storeId = selectStoreId(store.getState());
    // In Mexico the user then chooses the category of the next order.
    if (isMexico) void handleSetSelectedCategoryType();
    const isCleared = await clearOnServer();
    if (isCleared && selectStoreId(store.getState()) === storeId) await handleEmptyCart();
  });
}

/** The basket of one category, below the reasons why it can't be ordered. */
export function SingleCartBasketView({
  loaderRef,
  handleBackClick,
  persistedCartDataLength,
}: SingleCartBasketViewProps) {
  const { Translate } = useTranslate();
  const { clearBasketModalRef, hideClearAllPopup } = useBasket();
  const { submit } = useEmptyBasket(loaderRef);
  const emptyBasket = () => {
    hideClearAllPopup();
    void submit();
  };
  return (
    <>
      <ScreenHeader
        headerText={Translate.BasketView_Header_Basket_View}
        onBackClick={handleBackClick}
        isSearchActive
      />
      <CreditOverdueBannerContainer />
      <SalesCreditBlockBannerContainer />
      <CartProducts
        loaderRef={loaderRef}
        translate={Translate}
        emptyBasket={emptyBasket}
        handleBackClick={handleBackClick}
        persistedCartDataLength={persistedCartDataLength}
      />
      <ClearBasketConfirmationModal
        ref={clearBasketModalRef}
        translate={Translate}
        onConfirm={emptyBasket}
      />
    </>
  );
}

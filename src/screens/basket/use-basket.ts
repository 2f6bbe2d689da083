import { useEffect, useRef, useState } from 'react';
import { CLEAR_ALL_BASKET_MODAL, eventBus } from '#/hooks/app/event-bus';
import type { CatalogueProductRecord } from '#/types/products';

export interface ClearBasketHandle {
  openClearBasket: () => void;
  closeClearBasket: () => void;
}

/** State of the confirmations before the basket is emptied or a product is removed. */
export function useBasket() {
  const clearBasketModalRef = useRef<ClearBasketHandle>(null);
  const [showClearAll, setShowClearAll] = useState(false);
  const [removal, setRemoval] = useState<CatalogueProductRecord | null>(null);

  const hideClearAllPopup = () => {
    clearBasketModalRef.current?.closeClearBasket();
    setShowClearAll(false);
  };

  useEffect(() => {
    const unsubscribe = eventBus.subscribe(CLEAR_ALL_BASKET_MODAL, (message) => {
      const modal = clearBasketModalRef.current;
      if (message?.visible) modal?.openClearBasket();
      else modal?.closeClearBasket();
      setShowClearAll(message?.visible ?? false);
    });
    return () => {
      unsubscribe();
      eventBus.publish(CLEAR_ALL_BASKET_MODAL, { visible: false });
    };
  }, []);

  return {
    clearBasketModalRef,
    showClearAll,
    hideClearAllPopup,
    showRemoveProduct: removal !== null,
    showRemoveProductData: removal,
    showRemoveProductPopup: (product: CatalogueProductRecord) => setRemoval(product),
    hideRemoveProductPopup: () => setRemoval(null),
  };
}

import { useState } from 'react';
import type { SuggestedOrderLineRecord } from '#/types/carts';
import { useEasyOrderAddition } from './use-easy-order-addition';

/** Returns the props of `AddAllProductsModal`, which asks before a whole list is added. */
export function useAddAllQuestion(items: readonly SuggestedOrderLineRecord[]) {
  const addition = useEasyOrderAddition();
  const [texts, setTexts] = useState({ title: '', subtitle: '' });
  return {
    /** Opens the pop-up. Its texts depend on the products that are missing in the basket now. */
    openQuestion: () => {
      setTexts({
        title: addition.getModalTitle(items),
        subtitle: addition.getModalDescription(items),
      });
      addition.handleOpenEasyOrderModal();
    },
    question: {
      ...texts,
      easyOrderModalRef: addition.easyOrderModalRef,
      onPressPrimaryButton: () => void addition.handleAddAllToBasket(items),
      onPressSecondayButton: addition.handleCloseEasyOrderModal,
    },
  };
}

import { useState } from 'react';
import type { SuggestedOrderLine } from '#/domain/pricing/types';
import { useEasyOrderAddition } from './use-easy-order-addition';

/** The question before a whole list is added, for `AddAllProductsModal`. */
export function useAddAllQuestion(items: readonly SuggestedOrderLine[]) {
  const addition = useEasyOrderAddition();
  const [texts, setTexts] = useState({ title: '', subtitle: '' });
  return {
    /** Opens the question. Only now is it known what the basket lacks of the list. */
    ask: () => {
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

import { SafeView } from '#/components/layout/SafeView';
import { MultipleBasketStep } from '#/constants';
import { CategorySplitBasketStep } from './CategorySplitBasketStep';
import { SingleCartBasketView } from './SingleCartBasketView';
import { useBasketView } from './use-basket-view';

/** The basket, or the baskets of several categories to choose from. */
export function BasketView() {
  const { isMultipleCartBasketVisible, setStep, step, ...basket } = useBasketView();
  const isChoosing = isMultipleCartBasketVisible && step === MultipleBasketStep.CartSplitByCategory;
  return (
    <SafeView>
      {isChoosing ? (
        <CategorySplitBasketStep onOpen={() => setStep(MultipleBasketStep.SelectedCartCategory)} />
      ) : (
        <SingleCartBasketView {...basket} />
      )}
    </SafeView>
  );
}

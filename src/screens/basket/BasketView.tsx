import { StyleSheet } from 'react-native';
import { SafeView } from '#/components/layout/SafeView';
import { color } from '#/components/theme/colors';
import { MultipleBasketStep } from '#/constants';
import { CategorySplitBasketStep } from './CategorySplitBasketStep';
import { SingleCartBasketView } from './SingleCartBasketView';
import { useBasketView } from './use-basket-view';

/** The basket, or the baskets of several categories to choose from. */
export function BasketView() {
  const { isMultipleCartBasketVisible, setStep, step, ...basket } = useBasketView();
  const isChoosing = isMultipleCartBasketVisible && step === MultipleBasketStep.CartSplitByCategory;
  return (
    <SafeView style={styles.screen}>
      {isChoosing ? (
        <CategorySplitBasketStep onOpen={() => setStep(MultipleBasketStep.SelectedCartCategory)} />
      ) : (
        <SingleCartBasketView {...basket} />
      )}
    </SafeView>
  );
}

const styles = StyleSheet.create({ screen: { backgroundColor: color._WHITE } });

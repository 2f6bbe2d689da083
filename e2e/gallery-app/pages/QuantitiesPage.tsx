import { View } from 'react-native';
import { AddToBasket } from '#/components/products/quantity/AddToBasket';
import { AddToBasketWithCount } from '#/components/products/quantity/AddToBasketWithCount';
import { IncrementCounter } from '#/components/products/quantity/IncrementCounter';
import { ProductComponentName } from '#/constants';
import { Sample } from './Sample';

const nothing = () => {};
const cola = { id: 101, displayName: 'Cola', unitMultiplier: 6, minimumOrderQuantity: 6 };

export function QuantitiesPage() {
  return (
    <>
      <Sample name="AddToBasketWithCount: add, change, update">
        <AddToBasketWithCount product={cola} showGapBetweenAdjustmentButtons />
      </Sample>
      <Sample name="In half the width">
        <View style={{ width: '60%' }}>
          <AddToBasketWithCount product={{ ...cola, id: 102 }} />
        </View>
      </Sample>
      <Sample name="Twelve are left; sold out">
        <AddToBasketWithCount product={{ ...cola, id: 103, quantityAvailable: 12 }} />
        <AddToBasketWithCount product={{ ...cola, id: 104, outStock: true }} />
      </Sample>
      <Sample name="In the basket">
        <AddToBasketWithCount
          product={{ ...cola, id: 105 }}
          isBasketView
          enableDelete
          showAddToBasketButton={false}
        />
      </Sample>
      <Sample name="AddToBasket: a button first, then a counter; off; a return">
        <AddToBasket item={{ ...cola, id: 106 }} title="Add to basket" />
        <AddToBasket item={{ ...cola, id: 107 }} title="Add to basket" disabled />
        <AddToBasket
          isReturn
          item={{ ...cola, id: 108, returnMaximumQuantity: 12 }}
          title="Return this product"
          componentName={ProductComponentName.ReturnProduct}
        />
      </Sample>
      <Sample name="IncrementCounter: usual, at its most, of a reward">
        <IncrementCounter value={12} multiplier={6} changeCounter={nothing} />
        <IncrementCounter value={24} maxQuantity={24} multiplier={6} changeCounter={nothing} />
        <IncrementCounter value={1} multiplier={1} isRewardBasket changeCounter={nothing} />
      </Sample>
    </>
  );
}

import { View } from 'react-native';
import { AddToBasketWithCount } from '#/components/products/quantity/AddToBasketWithCount';
import { Sample } from './Sample';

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
    </>
  );
}

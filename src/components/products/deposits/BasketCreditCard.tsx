import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FastImage } from '#/components/display/FastImage';
import { ProductComponentName } from '#/constants';
import type { CatalogueProductRecord } from '#/domain/pricing/types';
import { useProductCounter } from '#/hooks/basket/use-product-counter';
import type { ProductSettings } from '#/hooks/catalogue/use-product-settings';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/viewport';
import { LineTitle } from '../lines/line-texts';
import { RemoveProductConfirmation } from '../lines/RemoveProductConfirmation';
import { ProductCardWrapper } from '../ProductCardWrapper';
import { AddToBasket } from '../quantity/AddToBasket';

export interface CreditCardProps {
  product: CatalogueProductRecord;
  config: ProductSettings;
  /** Whether no other container, or no other product, goes back. */
  isLastProduct: boolean;
  /** Removes all containers, or all products, that go back. */
  emptyAll: () => void;
}

interface BasketCreditCardProps extends CreditCardProps {
  /** Whether a container goes back; otherwise goods. */
  isDepositRack?: boolean;
  /** Price, rendered below the name. */
  price?: ReactNode;
  /** Renders the end of the card. `ask` asks before the entry is removed, `remove` doesn't. */
  renderEnd: (way: { ask: () => void; remove: () => void }) => ReactNode;
}

/** Something in the basket that the store hands back: its quantity can be changed. */
export function BasketCreditCard({
  product,
  config,
  isLastProduct,
  emptyAll,
  isDepositRack = false,
  price,
  renderEnd,
}: BasketCreditCardProps) {
  const { Translate } = useTranslate();
  const { handleDeleteItem } = useProductCounter();
  const [isAsking, setAsking] = useState(false);
  const { id } = product;
  const isReturn = !isDepositRack;

  const ask = () => setAsking(true);
  const remove = () => {
    setAsking(false);
    if (isLastProduct) return emptyAll();
    handleDeleteItem({ id, item: product, isDepositInfoRack: isDepositRack, isReturn });
  };

  return (
    <ProductCardWrapper wrapperStyle={styles.card}>
      <View style={styles.row} testID={`vw_going_back_${id}`}>
        <FastImage
          imagePath={product.details?.imageUrl || product.imageUrl}
          imageWrapperStyle={styles.picture}
          testID={`going_back_${id}`}
        />
        <View style={styles.texts}>
          <LineTitle product={product} config={config} testID={String(id)} />
          {price}
        </View>
        {renderEnd({ ask, remove })}
      </View>
      <AddToBasket
        item={product}
        isDepositRack={isDepositRack}
        isReturn={isReturn}
        id={isDepositRack ? `deposit_${id}` : id}
        title={Translate.OrderView_product_catalogue_add_to_basket}
        componentName={ProductComponentName.BasketDetails}
        isBasketView
        hideSoldMultipleLabel={isDepositRack && !config.featureFlags.showDepositAddLimitText}
        showRemoveProductPopup={ask}
      />
      <RemoveProductConfirmation
        show={isAsking}
        data={product}
        translate={Translate}
        config={config}
        onContinue={remove}
        onClose={() => setAsking(false)}
      />
    </ProductCardWrapper>
  );
}

const side = widthPercent(20);

const styles = StyleSheet.create({
  card: { gap: widthPercent(2), padding: widthPercent(4) },
  row: { flexDirection: 'row', gap: widthPercent(3) },
  picture: { width: side, height: side },
  texts: { flex: 1, gap: widthPercent(1) },
});

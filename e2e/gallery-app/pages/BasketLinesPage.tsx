import { useEffect, useEffectEvent, useState } from 'react';
import { Button } from '#/components/buttons/Button';
import { Text } from '#/components/display/Text';
import { FloatingBag } from '#/components/loyalty/FloatingBag';
import {
  BasketProductCard,
  SuggestedProductCard,
} from '#/components/products/lines/BasketProductCard';
import { CheckoutProductCard } from '#/components/products/lines/CheckoutProductCard';
import { PromoProductsCard } from '#/components/products/lines/PromoProductsCard';
import { useProductCounter } from '#/hooks/basket/use-product-counter';
import { useProductSettings } from '#/hooks/catalogue/use-product-settings';
import { useTranslate } from '#/i18n/use-translate';
import { EstimatedDelivery } from '#/screens/checkout/EstimatedDelivery';
import type { CatalogueProductRecord } from '#/types/products';
import { Sample } from './Sample';

const cola: CatalogueProductRecord = {
  id: 201,
  displayName: { en: 'Brelta Cola', ar: 'بريلتا كولا' },
  displaySize: { en: '1.5 L x 6', ar: '1.5 لتر × 6' },
  conversionMultiplierToBase: 6,
  unitMultiplier: 2,
  minimumOrderQuantity: 2,
  depositPrice: 1.2,
  VAT: 15,
  basePriceValue: 14.4,
  discountedBasePriceValue: 14.4,
  netPriceValue: 14.4,
};

const lemonade: CatalogueProductRecord = {
  ...cola,
  id: 202,
  displayName: {
    en: 'Old Pier Traditional Cloudy Lemonade with Pink Grapefruit and Elderflower',
    ar: 'ليمونادة أولد بير التقليدية بالجريب فروت الوردي وزهر البلسان',
  },
  conversionMultiplierToBase: 1,
  depositPrice: 0,
  outStock: true,
};

const basket = [cola, lemonade];

export function BasketLinesPage() {
  const { Translate: translate } = useTranslate();
  const config = useProductSettings();
  const { handleQuantityChange } = useProductCounter();
  const [isOpen, setOpen] = useState(false);
  const fill = useEffectEvent(() => {
    for (const item of basket) handleQuantityChange({ id: item.id, item, quantity: 4 });
  });
  useEffect(() => fill(), []);
  const freeOffer = translate.PromoProductCard_Free_Offer;
  return (
    <>
      <Sample name="BasketProductCard: usual, sold out with a long name">
        {basket.map(({ id }) => (
          <BasketProductCard
            key={id}
            productId={id}
            testID={String(id)}
            {...{ config, translate }}
          />
        ))}
      </Sample>
      <Sample name="SuggestedProductCard">
        <SuggestedProductCard
          data={{ id: 203, product: cola, quantity: 6, explanation: 'You order this every month' }}
          testID="203"
          {...{ config, translate }}
        />
      </Sample>
      <Sample name="CheckoutProductCard">
        {basket.map((product) => (
          <CheckoutProductCard
            key={product.id}
            data={{ product, quantity: 4 }}
            testID={String(product.id)}
            {...{ config, translate }}
          />
        ))}
      </Sample>
      <Sample name="PromoProductsCard">
        <PromoProductsCard
          data={{ product: lemonade, freeProductQty: 2 }}
          testID="1"
          {...{ freeOffer }}
        />
      </Sample>
      <Sample name="EstimatedDelivery: with a date, with a message, without a date">
        <EstimatedDelivery title="Estimated delivery" date="12/05/2026" />
        <EstimatedDelivery
          title="We come on the next working day"
          date="12/05/2026"
          isCheckOutEstimatedDeliveryMsgVisible
        />
        <EstimatedDelivery title="Your representative will tell you when the order comes" />
      </Sample>
      <Sample name="FloatingBag">
        <Button title="Show the bag" onPress={() => setOpen(true)} />
        <FloatingBag visible={isOpen} onClose={() => setOpen(false)}>
          <Text>Two rewards are in your bag</Text>
        </FloatingBag>
      </Sample>
    </>
  );
}

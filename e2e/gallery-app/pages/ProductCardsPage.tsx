import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '#/components/buttons/Button';
import { CarouselSection } from '#/components/lists/CarouselSection';
import { ProductInfoCard } from '#/components/products/cards/ProductInfoCard';
import { ProductTextContainer } from '#/components/products/cards/ProductTextContainer';
import { PromoConditionType, PromotionType, permissions } from '#/constants';
import { useProductSettings } from '#/hooks/catalogue/use-product-settings';
import { useTranslate } from '#/i18n/use-translate';
import { ManageProfile } from '#/screens/account/ManageProfile';
import { ProductCarouselCard } from '#/screens/basket/ProductCarouselCard';
import { ReturnProductInfoCard } from '#/screens/catalogue/classic/ReturnProductInfoCard';
import { ProductDescriptionCard } from '#/screens/catalogue/product/ProductDescriptionCard';
import { HeroSkuProductDetails } from '#/screens/challenges/HeroSkuProductDetails';
import { DiscoverProductsPopup } from '#/screens/targets/DiscoverProductsPopup';
import type { CatalogueProductRecord } from '#/types/products';
import type { ProductPromotionRecord } from '#/types/promotions';
import { Sample } from './Sample';

const picture = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="80" height="120"><rect x="20" width="40" height="120" rx="12" fill="#DA291C"/></svg>',
)}`;

const inEachLanguage = (en: string, ar: string) => ({ en, ar });

const cola: CatalogueProductRecord = {
  id: 1,
  displayName: inEachLanguage('Brelta Cola', 'بريلتا كولا'),
  displaySize: inEachLanguage('1.5 L x 6', '1.5 لتر × 6'),
  imageUrl: picture,
  conversionMultiplierToBase: 6,
  listPriceValue: 14.4,
  basePriceValue: 14.4,
  discountedBasePriceValue: 14.4,
  netPriceValue: 14.4,
};

const withPromotion = (
  id: number,
  promotion: ProductPromotionRecord,
  fields: Partial<CatalogueProductRecord> = {},
): CatalogueProductRecord => ({ ...cola, ...fields, id, discount: { promotion } });

const createPromotion = (type: string, en: string, ar: string) => ({
  promo: { type, message: inEachLanguage(en, ar) },
});

const tenPercent = {
  price: 12.96,
  unitPrice: 2.16,
  discount: 1.44,
  discountPercent: 10,
  tax: 0,
};

const products: Record<string, CatalogueProductRecord> = {
  'by the case': cola,
  'a long name, by the piece, without a picture': {
    ...cola,
    id: 2,
    imageUrl: undefined,
    conversionMultiplierToBase: 1,
    displayName: inEachLanguage(
      'Old Pier Traditional Cloudy Lemonade with Pink Grapefruit and Elderflower',
      'ليمونادة أولد بير التقليدية بالجريب فروت الوردي وزهر البلسان والنعناع الطازج',
    ),
  },
  'sold out, discount of the contract': {
    ...cola,
    id: 3,
    outStock: true,
    discount: { contractualDiscount: { percent: 12.5, value: 1.8 } },
  },
  'discount of the contract': {
    ...cola,
    id: 8,
    discount: { contractualDiscount: { percent: 12.5, value: 1.8 } },
  },
  'a fixed discount': withPromotion(4, {
    fixedDiscount: {
      promo: {
        type: PromotionType.FixedPercentDiscount,
        fields: [{ buy_qty: 1 }, { fixed_discount: 10 }],
      },
      promoCondition: [{ type: PromoConditionType.Product, products: [4] }],
      fixedPricing: tenPercent,
    },
  }),
  'a layered discount': withPromotion(5, {
    layered: {
      ...createPromotion(PromotionType.LayeredDiscount, 'Save up to 10%', 'وفر حتى 10٪'),
      layeredPricing: [{ ...tenPercent, qty: 4 }],
    },
  }),
  'a gift, and points': withPromotion(6, {
    buyXGetY: createPromotion(
      PromotionType.BUYXGETY,
      'Order 5 cases of one flavour and get a case of Barbecue 90 g free.',
      'اطلب 5 صناديق من نكهة واحدة واحصل على صندوق مجاني.',
    ),
    bXgYPoints: createPromotion(PromotionType.BxGyPoints, '60 extra points', '60 نقطة إضافية'),
  }),
};

const pages = [Object.values(products).slice(0, 2), Object.values(products).slice(4, 5)];

const withDescription: Partial<CatalogueProductRecord> = {
  longDescription: inEachLanguage(
    'Full of taste and best served cold. Made with natural caffeine and nothing that a cola does not need.',
    'مذاق غني ويقدم باردا. محضر بكافيين طبيعي.',
  ),
  discount: { contractualDiscount: { percent: 12.5, value: 1.8 } },
};

const nothing = () => {};

export function ProductCardsPage() {
  const { Translate, SellMoreViewTranslation } = useTranslate();
  const [isDiscovering, setIsDiscovering] = useState(false);
  const config = useProductSettings();
  const card = { translate: Translate, config };
  const hero = { ...card, SellMoreViewTranslation, permission: permissions.CEDO };
  const loyaltyConfig = {
    ...config,
    selectors: { ...config.selectors, permission: permissions.CE },
  };
  return (
    <>
      {Object.entries(products).map(([name, product]) => (
        <Sample key={name} name={`ProductInfoCard: ${name}`}>
          <ProductInfoCard {...card} data={product} isProductCatalogueView />
        </Sample>
      ))}
      <Sample name="ProductInfoCard: in a row">
        <View style={{ flexDirection: 'row' }}>
          {Object.values(products)
            .slice(0, 2)
            .map((product) => (
              <View key={product.id} style={{ flex: 1 }}>
                <ProductInfoCard {...card} data={product} dataLength={2} />
              </View>
            ))}
        </View>
      </Sample>
      <Sample name="ProductInfoCard: for stores that don't order">
        <ProductInfoCard {...card} config={loyaltyConfig} data={cola} isProductCatalogueView />
      </Sample>
      <Sample name="ReturnProductInfoCard">
        <ReturnProductInfoCard {...card} data={cola} />
      </Sample>
      <Sample name="ProductCarouselCard in a CarouselSection">
        <CarouselSection
          header="Do not miss these"
          title="See all"
          subTitle="Stores like yours order them"
          showWavyBorder
          onPress={nothing}
          renderCarouselCard={() => (
            <ProductCarouselCard
              {...card}
              products={pages}
              permission={permissions.CEDO}
              loop={false}
              autoplay={false}
            />
          )}
        />
      </Sample>
      <Sample name="ProductDescriptionCard">
        <ProductDescriptionCard {...card} data={{ ...cola, ...withDescription }} />
      </Sample>
      <Sample name="HeroSkuProductDetails: wanted, ordered, sold out">
        <HeroSkuProductDetails {...hero} data={cola} />
        <HeroSkuProductDetails {...hero} data={{ ...cola, orderPurchased: true }} />
        <HeroSkuProductDetails {...hero} data={{ ...cola, outStock: true }} />
      </Sample>
      <Sample name="ManageProfile">
        <View style={{ backgroundColor: '#004A96' }}>
          <ManageProfile userDetail={{ fullName: 'Tane Walker' }} />
        </View>
      </Sample>
      <Sample name="DiscoverProductsPopup">
        <Button title="Discover products" onPress={() => setIsDiscovering(true)} />
        <DiscoverProductsPopup
          visible={isDiscovering}
          onCloseModal={() => setIsDiscovering(false)}
          headerText="Products of this campaign"
          linkTitle="New here?"
          btnLinkTitle="Find out more"
          findOutMoreHandler={nothing}
          discoverProducts={Object.values(products)}
        />
      </Sample>
      <Sample name="ProductTextContainer: a return, a deposit">
        <ProductTextContainer {...card} data={cola} isReturnable />
        <ProductTextContainer {...card} data={cola} depositPrice="$ 2.40" />
      </Sample>
    </>
  );
}

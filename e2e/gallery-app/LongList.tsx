import { View } from 'react-native';
import { SafeView } from '#/components/layout/SafeView';
import { PagingFlatList } from '#/components/lists/PagingFlatList';
import { ProductInfoCard } from '#/components/products/cards/ProductInfoCard';
import { PromotionType } from '#/constants';
import { useProductSettings } from '#/hooks/catalogue/use-product-settings';
import { useTranslate } from '#/i18n/use-translate';
import type { CatalogueProductRecord } from '../../src/types/products';

const colours = ['#DA291C', '#005CBC', '#FFB72D', '#117D9F'];
const pictures = colours.map((colour) => {
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="80" height="80"><rect width="80" height="80" rx="12" fill="${colour}"/></svg>`;
  return `data:image/svg+xml,${encodeURIComponent(drawing)}`;
});

/** The cards have different heights, because their promotions have texts of different lengths. */
function createProduct(_: unknown, index: number): CatalogueProductRecord {
  const message = { en: 'Two cases for the price of one until Friday. '.repeat(index % 3) };
  const buyXGetY = { promo: { type: PromotionType.BUYXGETY, message } };
  return {
    id: index + 1,
    displayName: `Product ${index + 1}`,
    imageUrl: pictures[index % pictures.length],
    conversionMultiplierToBase: 12,
    listPriceValue: 14.4,
    discount: { promotion: { buyXGetY } },
  };
}

const products = Array.from({ length: 5000 }, createProduct);

/** A list with as many products as a big catalogue has. */
export function LongList() {
  const { Translate } = useTranslate();
  const config = useProductSettings();
  return (
    <SafeView>
      <PagingFlatList
        data={products}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <View testID="row">
            <ProductInfoCard
              data={item}
              translate={Translate}
              config={config}
              isProductCatalogueView
            />
          </View>
        )}
        scrollToTop={{ enabled: true }}
      />
    </SafeView>
  );
}

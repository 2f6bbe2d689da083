import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { PagingFlatList } from '#/components/common/PagingFlatList';
import type { FlashListRef } from '#/components/kit/FlatList';
import { WavyBorder } from '#/components/kit/WavyBorder';
import { ProductInfoCard } from '#/components/products/cards/ProductInfoCard';
import { PriceWithVatBar } from '#/components/shared/PriceWithVatBar';
import { PrivacyPolicyFooter } from '#/components/shared/PrivacyPolicyFooter';
import { ProductDisplayCountCard } from '#/components/shared/ProductDisplayCountCard';
import { permissions } from '#/constants';
import type { CatalogueProductRecord } from '#/domain/pricing/types';
import { useTabBarSpace } from '#/hooks/ui/use-tab-bar-space';
import { heightPercent, widthPercent } from '#/utils/frame';
import type { ProductSearch } from './use-search-product';

/** The products that were found. */
export function SearchResults(search: ProductSearch) {
  const { Translate, config, permission, searchText, searchedProducts } = search;
  const list = useRef<FlashListRef<CatalogueProductRecord>>(null);
  const tabBarSpace = useTabBarSpace();
  // biome-ignore lint/correctness/useExhaustiveDependencies: another search begins at its best products
  useEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [searchText]);
  return (
    <PagingFlatList
      ref={list}
      data={searchedProducts}
      extraData={config.currentLanguageCode}
      keyExtractor={({ id }, index) => (id ? `${id}_${index}` : `item_${index}`)}
      renderItem={({ item }) =>
        item.id ? (
          <ProductInfoCard
            isProductCatalogueView
            data={item}
            dataLength={searchedProducts.length}
            translate={Translate}
            config={config}
            testID={String(item.id)}
          />
        ) : null
      }
      bounces={false}
      keyboardShouldPersistTaps="handled"
      scrollToTop={{ enabled: true, style: { bottom: heightPercent(13) } }}
      ListHeaderComponent={
        <View style={styles.header}>
          <ProductDisplayCountCard
            productsCount={searchedProducts.length}
            resultText={
              searchedProducts.length > 1
                ? Translate.SearchProduct_results
                : Translate.SearchProduct_result
            }
          />
          <WavyBorder style={styles.wave} />
          {permission?.toUpperCase() !== permissions.CE && (
            <PriceWithVatBar title={Translate.HomeView_price_with_vat_text} />
          )}
        </View>
      }
      ListFooterComponent={<PrivacyPolicyFooter />}
      contentContainerStyle={{ paddingBottom: tabBarSpace + widthPercent(4) }}
    />
  );
}

const styles = StyleSheet.create({
  header: { paddingTop: widthPercent(5), paddingHorizontal: widthPercent(4) },
  wave: { marginLeft: 0, marginBottom: widthPercent(3) },
});

import { startTransition, useEffect, useRef, useState } from 'react';
import type { FlashListRef } from '#/components/lists/FlatList';
import { ProductList, ProductListSummary } from '#/components/products/ProductList';
import type { CatalogueProductRecord } from '#/domain/pricing/types';
import type { ProductSearch } from './use-search-product';

/** Number of rows that are seen above the keyboard of whoever types a search. */
const firstRows = 2;

/** Renders at once what is seen of a new search, and the products below that right after. */
function useFirstRowsFirst({ searchText, searchedProducts }: ProductSearch) {
  const [drawnText, setDrawnText] = useState(searchText);
  useEffect(() => startTransition(() => setDrawnText(searchText)), [searchText]);
  return drawnText === searchText ? searchedProducts : searchedProducts.slice(0, firstRows);
}

/** The products that were found. */
export function SearchResults(search: ProductSearch) {
  const { Translate, config, permission, searchText, searchedProducts } = search;
  const { SearchProduct_result, SearchProduct_results } = Translate;
  const list = useRef<FlashListRef<CatalogueProductRecord>>(null);
  const products = useFirstRowsFirst(search);
  const count = searchedProducts.length;
  // biome-ignore lint/correctness/useExhaustiveDependencies: another search begins at its best products
  useEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [searchText]);
  return (
    <ProductList
      ref={list}
      products={products}
      config={config}
      header={
        <ProductListSummary
          count={count}
          resultText={count > 1 ? SearchProduct_results : SearchProduct_result}
          permission={permission}
        />
      }
    />
  );
}

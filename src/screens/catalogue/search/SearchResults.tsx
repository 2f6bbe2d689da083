import { startTransition, useEffect, useRef, useState } from 'react';
import type { FlashListRef } from '#/components/lists/FlatList';
import { ProductList, ProductListSummary } from '#/components/products/ProductList';
import { useTranslate } from '#/i18n/use-translate';
import type { CatalogueProductRecord } from '#/types/products';
import type { ProductSearch } from './use-search-product';

/** Number of rows that are visible above the keyboard. */
const firstRows = 2;

/** Renders the visible rows of a new search first, and the products below them right after. */
function useFirstRowsFirst({ searchText, searchedProducts }: ProductSearch) {
  const [renderedText, setRenderedText] = useState(searchText);
  useEffect(() => startTransition(() => setRenderedText(searchText)), [searchText]);
  return renderedText === searchText ? searchedProducts : searchedProducts.slice(0, firstRows);
}

export function SearchResults(search: ProductSearch) {
  const { Translate, config, permission, searchText, searchedProducts } = search;
  const { pluralize } = useTranslate();
  const list = useRef<FlashListRef<CatalogueProductRecord>>(null);
  const products = useFirstRowsFirst(search);
  const count = searchedProducts.length;
  // biome-ignore lint/correctness/useExhaustiveDependencies: scrolls to the top for each new search
  useEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [searchText]);
  return (
    <ProductList
      ref={list}
      products={products}
      config={config}
      header={
        <ProductListSummary
          count={count}
          resultText={pluralize(
            count,
            Translate.SearchProduct_result,
            Translate.SearchProduct_results,
          )}
          permission={permission}
        />
      }
    />
  );
}

import { startTransition, useEffect, useState } from 'react';
import { ProductList, ProductListSummary } from '#/components/products/ProductList';
import type { ProductSearch } from './use-search-product';

/** They fill a screen. */
const firstRows = 3;

/** Of another search the products on the screen come first, and those below as soon as these stand. */
function useFirstRowsFirst({ searchText, searchedProducts }: ProductSearch) {
  const [drawnText, setDrawnText] = useState(searchText);
  useEffect(() => startTransition(() => setDrawnText(searchText)), [searchText]);
  return drawnText === searchText ? searchedProducts : searchedProducts.slice(0, firstRows);
}

/** The products that were found. */
export function SearchResults(search: ProductSearch) {
  const { Translate, config, permission, searchText, searchedProducts } = search;
  const { SearchProduct_result, SearchProduct_results } = Translate;
  const products = useFirstRowsFirst(search);
  const count = searchedProducts.length;
  return (
    <ProductList
      // Another search has a list of its own: it begins at its best products, and no row of a longer one is left.
      key={searchText}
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

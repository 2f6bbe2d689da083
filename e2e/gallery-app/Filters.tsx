import { SafeView } from '#/components/layout/SafeView';
import type { CatalogueProductRecord } from '../../src/types/products';
import { ProductFilterSample } from './pages/ProductFilterSample';

function createProduct(_: unknown, index: number): CatalogueProductRecord {
  const brand = index % 60;
  return {
    id: index + 1,
    brandId: `brand-${brand}`,
    brand: `Brand ${brand}`,
    subBrandId: `sub-brand-${index % 90}`,
    subBrand: `Sub-brand ${index % 90}`,
    details: { package: `Pack ${index % 7}`, size: `${(index % 20) + 1} x 250 ml` },
  };
}

const products = Array.from({ length: 5000 }, createProduct);

export function Filters() {
  return (
    <SafeView>
      <ProductFilterSample products={products} />
    </SafeView>
  );
}

import { LazyScreen } from './screen';

// These screens open both in the order tab and in its top tabs.

export const BrowseBrands = new LazyScreen(
  async () => (await import('#/screens/catalogue/classic/BrowseBrands')).BrowseBrands,
);

export const ProductCatalogueView = new LazyScreen(
  async () =>
    (await import('#/screens/catalogue/classic/ProductCatalogueView')).ProductCatalogueView,
);

export const CategorySelectionView = new LazyScreen(
  async () =>
    (await import('#/screens/catalogue/classic/CategorySelectionView')).CategorySelectionView,
);

import { LazyScreen } from './screen';

// These open in the order tab itself and in its top tabs.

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

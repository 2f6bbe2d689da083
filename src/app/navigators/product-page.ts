import { LazyScreen } from './screen';

/** The page of a product, which opens over the tabs and inside of them. */
export const ProductProofView = new LazyScreen(
  async () => (await import('#/screens/catalogue/product/ProductProofView')).ProductProofView,
);

import { LazyScreen } from './screen';

/** Opens over the tabs and inside of them. */
export const ProductProofView = new LazyScreen(
  async () => (await import('#/screens/catalogue/product/ProductProofView')).ProductProofView,
);

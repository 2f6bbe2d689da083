import { views } from '#/hooks/navigation/routes';
import { LazyScreen } from './screen';

/** The product search. Each stack has it, so that the way back leads to where the user was. */
export const searchPage = {
  name: views.searchProduct,
  source: new LazyScreen(
    async () => (await import('#/screens/catalogue/search/SearchProductView')).SearchProductView,
  ),
};

import { permissions } from '#/constants';
import { createTestStore } from '#/testing/store';

/** Creates the app's Redux store with a current store, for loading catalogues. */
export function createCatalogueStore(permission: string = permissions.CEDO) {
  const app = createTestStore();
  const goTo = (storeId: string) => app.goToStore(storeId, { permissions: permission });
  goTo('A');
  return { ...app, goTo };
}

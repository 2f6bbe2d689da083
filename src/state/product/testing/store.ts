import { permissions } from '#/constants';
import { createTestStore } from '#/testing/store';

/** The app's store with a shop open, where catalogues are loaded into. */
export function createCatalogueStore(permission: string = permissions.CEDO) {
  const app = createTestStore();
  const goTo = (storeId: string) => app.goToStore(storeId, { permissions: permission });
  goTo('A');
  return { ...app, goTo };
}

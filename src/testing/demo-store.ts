import type { TestBackend } from '../../backend/testing';
import { createTestStore } from './store';

/** The app's store for somebody who is signed in at the local backend, in one of their stores. */
export async function openDemoStore(backend: TestBackend, storeId: string) {
  const store = createTestStore(
    {},
    {
      API_URL: `${backend.url}/api/v1/`,
      API_URL_BFF: `${backend.url}/bff/v1/`,
      TOKEN: await backend.signIn(),
    },
  );
  store.goToStore(storeId);
  return store;
}

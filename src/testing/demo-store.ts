import type { TestBackend } from '../../backend/testing';
import { createTestStore } from './store';

/**
 * Creates the Redux store of a user who is signed in on the local backend and has selected this
 * store.
 */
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

/** @jest-environment node */
import { ProductAPI } from '#/api/endpoints/catalogue';
import { startServer } from '#/api/testing/server';
import { openDatabase } from './open-database';
import { loadProductCache, saveProductCache } from './product-cache';
import { createMemoryDatabase } from './testing/memory-database';

const { database, rows } = createMemoryDatabase();
jest.mock('./open-database');

test('a large catalogue is stored as the text that was received, without encoding it again', async () => {
  jest.mocked(openDatabase).mockResolvedValue(database);
  const server = await startServer();
  const products = Array.from({ length: 4_000 }, (_, id) => ({ id, name: 'Café '.repeat(50) }));
  // With spaces that no text of the device's own would have.
  const body = JSON.stringify({ products }, null, 1);
  server.reply = { body };
  const { data } = await ProductAPI.getProductBFF({}, { API_URL_BFF: server.url });
  await server.close();
  await saveProductCache(data as never, 'A');
  expect(Object.values(rows.get('product_A') ?? {}).includes(body)).toBe(true);
  expect((await loadProductCache('A'))?.data).toEqual({ products });
});

import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { type RunningApp, startApp } from './app';

let app: RunningApp;
before(async () => {
  app = await startApp();
});
after(() => app.close());

test('the app draws its first page and reports no error', async () => {
  const errors: string[] = [];
  app.page.on('pageerror', (error) => errors.push(error.message));
  await app.page.goto('/');
  await app.page.getByText('Trevalo').first().waitFor();
  assert.deepEqual(errors, []);
});

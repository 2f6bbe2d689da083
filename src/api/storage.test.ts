import AsyncStorage from '@react-native-async-storage/async-storage';
import { fastStore } from '#/platform/fast-store';
import * as storage from './storage';

beforeEach(() => {
  storage.clearLocalStorage();
  return storage.clearEncryptedStorage();
});

test('local values come back as they were; damaged ones as empty text, missing ones as null', () => {
  for (const value of ['x', '', 0, false, { a: [1] }]) {
    storage.setLocalItem('key', value);
    storage.setLocalItem('key', null);
    expect(storage.getLocalItem('key')).toEqual(value);
  }
  storage.removeLocalItem('key');
  expect(storage.getLocalItem('key')).toBeNull();
  fastStore.set('key', '{damaged');
  expect(storage.getLocalItem('key')).toBe('');
});

test('a store that fails stops nobody', async () => {
  const fail = () => {
    throw new Error('broken');
  };
  const broken = (['getText', 'set', 'remove', 'clear'] as const).map((operation) =>
    jest.spyOn(fastStore, operation).mockImplementation(fail),
  );
  storage.setLocalItem('key', 1);
  storage.removeLocalItem('key');
  storage.clearLocalStorage();
  expect(storage.getLocalItem('key')).toBe('');
  for (const spy of broken) spy.mockRestore();
});

test('secrets are encrypted, removed one by one and all at once', async () => {
  await storage.setEncryptedItem('rememberMe.password', 'secret');
  await storage.setEncryptedItem('rememberMe.password', undefined);
  await storage.setEncryptedItem('other', '');
  expect(fastStore.has('rememberMe.password')).toBe(false);
  expect(await storage.getEncryptedItem('rememberMe.password')).toBe('secret');
  await storage.removeEncryptedStorage('rememberMe.password');
  expect(await storage.getEncryptedItem('rememberMe.password', 'none')).toBe('none');
  expect(await storage.getEncryptedItem('other')).toBe('');
  await storage.clearEncryptedStorage();
  expect(await storage.getEncryptedItem('other')).toBeNull();
});

test('old data moves once, and a second attempt spares what is newer', async () => {
  await AsyncStorage.multiSet([
    ['accessToken', '"old"'],
    ['storeSelector', 'true'],
  ]);
  jest.mocked(AsyncStorage.multiRemove).mockRejectedValueOnce(new Error('locked'));
  await expect(storage.migrateOldData()).rejects.toThrow('locked');
  storage.setLocalItem('accessToken', 'new');

  await storage.migrateOldData();
  expect(storage.getLocalItem('accessToken')).toBe('new');
  expect(storage.getLocalItem('storeSelector')).toBe(true);
  expect(await AsyncStorage.getAllKeys()).toEqual([]);

  await AsyncStorage.setItem('late', '1');
  await storage.migrateOldData();
  expect(storage.getLocalItem('late')).toBeNull();
});

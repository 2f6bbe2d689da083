import { keyValueStorage } from '#/platform/key-value-storage';
import { randomUuid } from '#/platform/random';
import type { GetDeviceId } from './types';

const key = 'device.id';

/** A browser has no model; it gets a random name of its own. */
export const getDeviceId: GetDeviceId = () => {
  const known = keyValueStorage.getText(key);
  if (known) return known;
  const id = randomUuid();
  keyValueStorage.set(key, id);
  return id;
};

import { keyValueStorage } from '#/platform/key-value-storage';
import { randomUuid } from '#/platform/random';
import type { GetDeviceId } from './types';

const key = 'device.id';

/** Browsers have no model, so each one gets a random id, which is stored. */
export const getDeviceId: GetDeviceId = () => {
  const known = keyValueStorage.getText(key);
  if (known) return known;
  const id = randomUuid();
  keyValueStorage.set(key, id);
  return id;
};

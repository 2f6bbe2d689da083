import { fastStore } from '#/platform/fast-store';
import { randomUuid } from '#/platform/random';
import type { GetDeviceId } from './types';

const key = 'device.id';

/** A browser has no model; it gets a random name of its own. */
export const getDeviceId: GetDeviceId = () => {
  const known = fastStore.getText(key);
  if (known) return known;
  const id = randomUuid();
  fastStore.set(key, id);
  return id;
};

import type { Permissions } from './types';

/** A browser asks by itself when a page wants to use the camera, and hands out files one by one. */
export const permissions: Permissions = {
  groups: { STORAGE: [], CAMERA: [] },
  check: async (names) => Object.fromEntries(names.map((name) => [name, 'granted'])),
  request: async (names) => Object.fromEntries(names.map((name) => [name, 'granted'])),
  openSettings: async () => {},
};

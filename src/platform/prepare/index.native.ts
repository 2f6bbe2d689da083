import { fastStore } from '#/platform/fast-store';
import { loadFonts } from '#/platform/fonts';
import type { PreparePlatform } from './types';

export const preparePlatform: PreparePlatform = async () => {
  await Promise.all([fastStore.prepare(), loadFonts()]);
};

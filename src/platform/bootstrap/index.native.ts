import { loadFonts } from '#/platform/fonts';
import { keyValueStorage } from '#/platform/key-value-storage';
import type { PreparePlatform } from './types';

export const preparePlatform: PreparePlatform = async () => {
  await Promise.all([keyValueStorage.prepare(), loadFonts()]);
};

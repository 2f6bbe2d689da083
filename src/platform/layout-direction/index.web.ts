import { buildConfig } from '#/platform/build-config';
import { keyValueStorage } from '#/platform/key-value-storage';
import { getDefaultLanguageCode, isRightToLeft } from '#/utils/sites';
import type { LayoutDirection } from './types';

const key = 'layout-direction.right-to-left';

export const layoutDirection: LayoutDirection = {
  isRightToLeft: () => document.documentElement.dir === 'rtl',
  set: (rightToLeft) => keyValueStorage.set(key, rightToLeft),
  restore() {
    // Before the user has chosen a language, the country's default one is used.
    const kept = keyValueStorage.getFlag(key);
    const isSiteRightToLeft = isRightToLeft(getDefaultLanguageCode(buildConfig.API_SITE_ID));
    document.documentElement.dir = (kept ?? isSiteRightToLeft) ? 'rtl' : 'ltr';
  },
};

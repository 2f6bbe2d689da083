import { buildConfig } from '#/platform/build-config';
import { fastStore } from '#/platform/fast-store';
import { getDefaultLanguageCode, isRightToLeft } from '#/utils/sites';
import type { LayoutDirection } from './types';

const key = 'layout-direction.right-to-left';

export const layoutDirection: LayoutDirection = {
  isRightToLeft: () => document.documentElement.dir === 'rtl',
  set: (rightToLeft) => fastStore.set(key, rightToLeft),
  restore() {
    // Nobody has chosen a language before the first start: it is the country's own.
    const kept = fastStore.getFlag(key);
    const isSiteRightToLeft = isRightToLeft(getDefaultLanguageCode(buildConfig.API_SITE_ID));
    document.documentElement.dir = (kept ?? isSiteRightToLeft) ? 'rtl' : 'ltr';
  },
};

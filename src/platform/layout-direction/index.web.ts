import { fastStore } from '#/platform/fast-store';
import type { LayoutDirection } from './types';

const key = 'layout-direction.right-to-left';

export const layoutDirection: LayoutDirection = {
  isRightToLeft: () => document.documentElement.dir === 'rtl',
  set: (rightToLeft) => fastStore.set(key, rightToLeft),
  restore() {
    document.documentElement.dir = fastStore.getFlag(key) ? 'rtl' : 'ltr';
  },
};

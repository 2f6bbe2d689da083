import { Platform } from 'react-native';
import { layoutDirection } from '#/platform/layout-direction';
import type { ScrollPosition } from './scroll-distance.web';

/** Android counts from the left in every language. */
function mirror({ x, content, visible }: ScrollPosition): number {
  const isMirrored = Platform.OS === 'android' && layoutDirection.isRightToLeft();
  return isMirrored ? content - visible - x : x;
}

export const getDistance = mirror;
export const getOffset = mirror;

import { Platform } from 'react-native';
import { layoutDirection } from '#/platform/layout-direction';

/** Phones turn "left" and "right" round by themselves where texts run from right to left. */
const isTurned = () => Platform.OS === 'web' && layoutDirection.isRightToLeft();

export const startEdge = (): 'left' | 'right' => (isTurned() ? 'right' : 'left');
export const endEdge = (): 'left' | 'right' => (isTurned() ? 'left' : 'right');

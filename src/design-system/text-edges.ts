import { Platform } from 'react-native';
import { layoutDirection } from '#/platform/layout-direction';

/** React Native mirrors "left" and "right" by itself in right-to-left layouts; browsers don't. */
const isReversed = () => Platform.OS === 'web' && layoutDirection.isRightToLeft();

export const startEdge = (): 'left' | 'right' => (isReversed() ? 'right' : 'left');
export const endEdge = (): 'left' | 'right' => (isReversed() ? 'left' : 'right');

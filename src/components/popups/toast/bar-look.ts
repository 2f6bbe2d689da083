import type { ViewStyle } from 'react-native';
import { layoutDirection } from '#/platform/layout-direction';

export interface FillingBarProps {
  isRunning?: boolean;
  color?: string;
}

/** The bar grows from the side where lines of text begin. */
export const barLook = (backgroundColor?: string): ViewStyle => ({
  height: '100%',
  backgroundColor,
  transformOrigin: layoutDirection.isRightToLeft() ? 'right' : 'left',
});

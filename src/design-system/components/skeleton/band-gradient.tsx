import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';

export interface BandProps {
  /** Width of the band, and the offset at which its movement ends. */
  width: number;
  /** Offset at which the movement of the band starts. */
  from: number;
  /** Milliseconds of one movement. */
  duration: number;
  isLinear?: boolean;
  /** Rendered instead of the gradient. */
  children?: ReactNode;
}

export const skeletonBase = '#DFDFDF';
const band = '#C0C0C0';

/**
 * The gradient of the band. It is horizontal: on a high card a diagonal gradient would be cut off
 * with a hard edge.
 */
export function BandGradient() {
  return (
    <LinearGradient
      colors={[skeletonBase, band, band, skeletonBase]}
      locations={[0, 0.335, 0.65, 0.995]}
      start={{ x: 0, y: 0.5 }}
      end={{ x: 1, y: 0.5 }}
      style={{ flex: 1 }}
    />
  );
}

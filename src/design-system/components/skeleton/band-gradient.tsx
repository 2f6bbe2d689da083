import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';

export interface BandProps {
  /** Width of the band, and where its run ends. */
  width: number;
  /** Place where the band's run begins. */
  from: number;
  /** Milliseconds of one run. */
  duration: number;
  /** Moves the band at one speed. */
  isEven?: boolean;
  /** Rendered in place of the gradient. */
  children?: ReactNode;
}

export const skeletonBase = '#DFDFDF';
const band = '#C0C0C0';

/**
 * The colours of the band. They run level: on a high card a slanted gradient would begin and end in
 * the middle of its colours, with a hard edge.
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

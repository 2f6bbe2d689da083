import type { ComponentType } from 'react';

export interface BlurProps {
  type: 'dark' | 'light';
  /** Strength of the blur, in small numbers: 2 is usual. */
  amount: number;
}

/**
 * Fills its parent and blurs the content behind it. On systems without blur it only dims the
 * content.
 */
export type Blur = ComponentType<BlurProps>;

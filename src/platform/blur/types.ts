import type { ComponentType } from 'react';

export interface BlurProps {
  type: 'dark' | 'light';
  /** Strength of the blur, in small numbers: 2 is usual. */
  amount: number;
}

/** Fills its parent and blurs what lies behind it. Where the system doesn't blur, it only dims. */
export type Blur = ComponentType<BlurProps>;

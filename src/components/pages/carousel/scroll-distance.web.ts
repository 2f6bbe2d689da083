import { layoutDirection } from '#/platform/layout-direction';

export interface Place {
  x: number;
  /** Widths of all the content and of what is seen of it. */
  content: number;
  visible: number;
}

/** From a list's own offset to the distance from its start. */
export function getDistance({ x }: Place): number {
  return Math.abs(x);
}

/** And back. Browsers count below zero where texts run from right to left. */
export function getOffset({ x }: Place): number {
  return layoutDirection.isRightToLeft() ? -x : x;
}

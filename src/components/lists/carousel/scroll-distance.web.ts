import { layoutDirection } from '#/platform/layout-direction';

export interface Place {
  x: number;
  /** Widths of all the content and of what is seen of it. */
  content: number;
  visible: number;
}

/** Distance from the start of a list, from the list's own offset. */
export function getDistance({ x }: Place): number {
  return Math.abs(x);
}

/**
 * A list's own offset, from the distance from its start. Browsers count below zero where texts run
 * from right to left.
 */
export function getOffset({ x }: Place): number {
  return layoutDirection.isRightToLeft() ? -x : x;
}

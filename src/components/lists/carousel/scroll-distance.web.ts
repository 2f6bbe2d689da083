import { layoutDirection } from '#/platform/layout-direction';

export interface ScrollPosition {
  x: number;
  /** Widths of the whole content and of its visible part. */
  content: number;
  visible: number;
}

/** Converts a list's scroll offset to the distance from its start. */
export function getDistance({ x }: ScrollPosition): number {
  return Math.abs(x);
}

/**
 * Converts the distance from the start of a list to its scroll offset. In right-to-left layouts
 * browsers use negative offsets.
 */
export function getOffset({ x }: ScrollPosition): number {
  return layoutDirection.isRightToLeft() ? -x : x;
}

import { layoutDirection } from '#/platform/layout-direction';

/** Ticks, clocks and what steers a film look the same in every language. */
const fixed = /^(check|play|clock|access-time|history|schedule|timer)/;

/** Whether a glyph is drawn mirrored, since texts run from right to left. */
export const isMirrored = (name: string): boolean =>
  layoutDirection.isRightToLeft() && !fixed.test(name);

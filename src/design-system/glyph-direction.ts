import { layoutDirection } from '#/platform/layout-direction';

/** Names of glyphs that look the same in every language: ticks, clocks and what steers a video. */
const fixed = /^(check|play|clock|access-time|history|schedule|timer)/;

/** Whether a glyph is rendered mirrored, since texts run from right to left. */
export const isMirrored = (name: string): boolean =>
  layoutDirection.isRightToLeft() && !fixed.test(name);

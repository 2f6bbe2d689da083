import { widthPercent } from '#/utils/viewport';

/**
 * Replaces the trailing space, with which callers separate a text from the next one, by a margin.
 * The space would be lost, or appear on the wrong side of an amount in right-to-left layouts.
 */
export const beforeNext = (text = '') => text.endsWith(' ') && style;

const style = { marginEnd: widthPercent(1) };

import { widthPercent } from '#/utils/viewport';

/**
 * Keeps the blank with which callers divide a text from the next one. It would be lost, or stand on
 * the wrong side of an amount where the layout runs from right to left.
 */
export const beforeNext = (text = '') => text.endsWith(' ') && style;

const style = { marginEnd: widthPercent(1) };

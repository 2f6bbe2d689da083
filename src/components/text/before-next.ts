import { widthPercent } from '#/utils/frame';

/**
 * Callers end a text with the blank that divides it from the next. It would be lost, or stand on the
 * wrong side of an amount where the layout runs from right to left.
 */
export const beforeNext = (text = '') => text.endsWith(' ') && style;

const style = { marginEnd: widthPercent(1) };

import type { KeepCaret } from './keep-caret.web';

/** Phones do so by themselves. */
export const keepCaret: KeepCaret = () => {};

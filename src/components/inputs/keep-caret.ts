import type { KeepCaret } from './keep-caret.web';

/** Phones keep the caret by themselves. */
export const keepCaret: KeepCaret = () => {};

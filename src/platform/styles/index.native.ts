import type { PrepareStyles } from './types';

/** Only browsers need this. */
export const prepareStyles: PrepareStyles = () => {};

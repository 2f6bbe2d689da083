import type { PrepareStyles } from './types';

/** A phone takes styles as they are. */
export const prepareStyles: PrepareStyles = () => {};

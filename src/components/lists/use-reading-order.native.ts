import type { UseReadingOrder } from './use-reading-order.web';

/** Phones read the rows by their position. */
export const useReadingOrder: UseReadingOrder = () => {};

import type { UseEarlyEscape } from './use-early-escape.web';

export const useEarlyEscape: UseEarlyEscape = () => () => {};

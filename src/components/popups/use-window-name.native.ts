import type { UseWindowName } from './use-window-name.web';

/** Phones read out what stands at the top of a window that opens. */
export const useWindowName: UseWindowName = () => undefined;

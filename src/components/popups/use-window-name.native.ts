import type { UseWindowName } from './use-window-name.web';

/** Phones read out the text at the top of a window when it opens. */
export const useWindowName: UseWindowName = () => undefined;

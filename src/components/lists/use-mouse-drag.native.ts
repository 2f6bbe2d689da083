import type { UseMouseDrag } from './use-mouse-drag.web';

export const useMouseDrag: UseMouseDrag = (_isOn, ref) => ref;

import type { AfterPress } from './types';

export const afterPress: AfterPress = (step) => {
  // Whoever goes on with the keyboard presses nothing.
  const isPressing = document.querySelector(':active') !== null;
  if (!isPressing) return step();
  // The click comes in the same step as the end of the press.
  const end = () => void setTimeout(step, 0);
  addEventListener('mouseup', end, { capture: true, once: true });
};

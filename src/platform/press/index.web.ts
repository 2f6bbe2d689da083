import type { AfterPress } from './types';

export const afterPress: AfterPress = (step) => {
  // Without an active element the user is using the keyboard, so there is no press to wait for.
  const isPressing = document.querySelector(':active') !== null;
  if (!isPressing) return step();
  // The click event follows in the same task as `mouseup`.
  const end = () => void setTimeout(step, 0);
  addEventListener('mouseup', end, { capture: true, once: true });
};

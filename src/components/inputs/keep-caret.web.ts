import type { TextInputChangeEvent } from 'react-native';

export type KeepCaret = (event: TextInputChangeEvent) => void;

/**
 * Keeps the caret before the same character when the form takes over less than was typed. React then
 * writes the text anew, which moves the caret to its end, and with it the next digit.
 */
export const keepCaret: KeepCaret = ({ target }) => {
  if (!(target instanceof HTMLInputElement)) return;
  const { selectionEnd, value } = target;
  // Fields for e-mail addresses don't tell where it is.
  if (selectionEnd === null) return;
  queueMicrotask(() => {
    if (target.value === value) return;
    const place = Math.max(0, target.value.length - (value.length - selectionEnd));
    target.setSelectionRange(place, place);
  });
};

import type { TextInputChangeEvent } from 'react-native';

export type KeepCaret = (event: TextInputChangeEvent) => void;

/**
 * Keeps the caret before the same character when the form shortens the typed text. React then
 * writes the whole text again, which would move the caret, and with it the next digit, to the end.
 */
export const keepCaret: KeepCaret = ({ target }) => {
  if (!(target instanceof HTMLInputElement)) return;
  const { selectionEnd, value } = target;
  // Fields of type `email` don't report the position of the caret.
  if (selectionEnd === null) return;
  queueMicrotask(() => {
    if (target.value === value) return;
    const caretPosition = Math.max(0, target.value.length - (value.length - selectionEnd));
    target.setSelectionRange(caretPosition, caretPosition);
  });
};

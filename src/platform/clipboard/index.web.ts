import type { CopyText } from './types';

export const copyText: CopyText = (text) => {
  // Browsers have a clipboard on safe addresses only.
  navigator.clipboard?.writeText(text).catch(() => {});
};

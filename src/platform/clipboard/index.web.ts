import type { CopyText } from './types';

export const copyText: CopyText = async (text) =>
  // Browsers only have a clipboard in a secure context (HTTPS or localhost).
  navigator.clipboard?.writeText(text).catch(() => {});

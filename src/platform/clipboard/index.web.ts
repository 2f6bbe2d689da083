import type { CopyText } from './types';

export const copyText: CopyText = async (text) => {
  // Browsers have a clipboard on safe addresses only.
  if (!navigator.clipboard) return false;
  return navigator.clipboard.writeText(text).then(
    () => true,
    () => false,
  );
};

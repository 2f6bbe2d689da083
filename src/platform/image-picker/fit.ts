import type { PictureOptions } from './types';

interface Size {
  width: number;
  height: number;
}

/** Returns the size of the whole image scaled down to the limits. */
export function fitInto({ width, height }: Size, { maxWidth, maxHeight }: PictureOptions): Size {
  const scale = Math.min(1, (maxWidth ?? width) / width, (maxHeight ?? height) / height);
  return { width: Math.round(width * scale), height: Math.round(height * scale) };
}

import { File } from 'expo-file-system';
import { decode } from 'jpeg-js';
import { saveResized } from '#/platform/image-picker/save-resized';
import { measure, measuredWidth } from './measure';
import type { CheckImageQuality } from './types';

export const checkImageQuality: CheckImageQuality = async (path, thresholds) => {
  const size = { width: measuredWidth };
  const { uri } = await saveResized(`file://${path}`, size, { compress: 0.9 });
  const copy = new File(uri);
  try {
    const pixels = decode(await copy.bytes(), { useTArray: true });
    return await measure(pixels, JSON.parse(thresholds));
  } finally {
    copy.delete();
  }
};

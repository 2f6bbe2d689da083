import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { decode } from 'jpeg-js';
import { measure, measuredWidth } from './measure';
import type { CheckImageQuality } from './types';

export const checkImageQuality: CheckImageQuality = async (path, thresholds) => {
  const image = await ImageManipulator.manipulate(`file://${path}`)
    .resize({ width: measuredWidth })
    .renderAsync();
  const { uri } = await image.saveAsync({ format: SaveFormat.JPEG, compress: 0.9 });
  const copy = new File(uri);
  try {
    const pixels = decode(await copy.bytes(), { useTArray: true });
    return measure(pixels, JSON.parse(thresholds));
  } finally {
    copy.delete();
  }
};

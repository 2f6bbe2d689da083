import { measure, measuredWidth } from './measure';
import type { CheckImageQuality } from './types';

export const checkImageQuality: CheckImageQuality = async (path, thresholds) => {
  const image = await createImageBitmap(await (await fetch(path)).blob());
  const width = Math.min(measuredWidth, image.width);
  const height = Math.round((image.height * width) / image.width);
  const canvas = document.createElement('canvas');
  Object.assign(canvas, { width, height });
  const context = canvas.getContext('2d');
  if (!context) throw new Error('The photo could not be drawn');
  context.drawImage(image, 0, 0, width, height);
  return measure(context.getImageData(0, 0, width, height), JSON.parse(thresholds));
};

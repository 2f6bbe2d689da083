import type { Limits, Pixels } from './types';

/** Photos are measured at this width: fine enough to tell a blurred one, and quick on old phones. */
export const measuredWidth = 480;

/** Brightness from which on nothing can be read at a point. */
const glaring = 250;

function getBrightness({ width, height, data }: Pixels): Float32Array {
  const points = new Float32Array(width * height);
  for (let index = 0; index < points.length; index += 1) {
    const place = index * 4;
    points[index] = 0.299 * data[place]! + 0.587 * data[place + 1]! + 0.114 * data[place + 2]!;
  }
  return points;
}

function getMean(values: Float32Array): number {
  let sum = 0;
  for (const value of values) sum += value;
  return sum / (values.length || 1);
}

function getVariance(values: Float32Array): number {
  const mean = getMean(values);
  return getMean(values.map((value) => (value - mean) ** 2));
}

/** How much each point differs from those around it: edges stand out in a sharp photo only. */
function findEdges(points: Float32Array, width: number): Float32Array {
  const inner = points.subarray(width, points.length - width);
  return inner.map((point, index) => {
    const place = index + width;
    const column = place % width;
    if (column === 0 || column === width - 1) return 0;
    const around = points[place - 1]! + points[place + 1]!;
    return 4 * point - around - points[place - width]! - points[place + width]!;
  });
}

const tell = (isFaulty: boolean) => (isFaulty ? 'Yes' : 'No');

/** The faults of a photo. Where the camera stood can't be told from the photo alone. */
export function measure(pixels: Pixels, { Blur, Brightness, Contrast, Glare }: Limits): string {
  const points = getBrightness(pixels);
  const brightness = getMean(points);
  const contrast = Math.sqrt(getVariance(points)) / 128;
  const glare = (100 * points.filter((point) => point >= glaring).length) / (points.length || 1);
  return JSON.stringify({
    Issue: {
      Blur: tell(getVariance(findEdges(points, pixels.width)) < Blur.Low),
      Glare: tell(glare > Glare.High),
      Brightness: tell(brightness < Brightness.Low || brightness > Brightness.High),
      Contrast: tell(contrast < Contrast.Low || contrast > Contrast.High),
    },
  });
}

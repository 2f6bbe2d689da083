import { wait } from '#/utils/deferred';
import type { Limits, Pixels } from './types';

/**
 * Photos are scaled to this width before measuring: enough to detect blur, and fast on old phones.
 */
export const measuredWidth = 480;

/** Pixels from this brightness on count as glare. */
const glareBrightness = 250;

/** Rows that are measured in one go. In between, the app can handle presses. */
const rowsAtOnce = 80;

// Plain `for` loops, because an image has hundreds of thousands of pixels: on phones `for ... of`
// creates an object for each step, and `map` calls a function for each value.

class Statistics {
  private count = 0;
  private sum = 0;
  private squares = 0;

  add(values: Float32Array): void {
    let { sum, squares } = this;
    for (let index = 0; index < values.length; index += 1) {
      const value = values[index]!;
      sum += value;
      squares += value * value;
    }
    this.sum = sum;
    this.squares = squares;
    this.count += values.length;
  }

  get mean(): number {
    return this.sum / (this.count || 1);
  }

  get variance(): number {
    return Math.max(this.squares / (this.count || 1) - this.mean ** 2, 0);
  }
}

/**
 * Writes the brightness of each pixel from `start` on into `points`. Returns the number of glaring
 * ones.
 */
function readBrightness(data: Pixels['data'], start: number, points: Float32Array): number {
  let glaringPoints = 0;
  for (let index = 0; index < points.length; index += 1) {
    const offset = (start + index) * 4;
    const brightness =
      0.299 * data[offset]! + 0.587 * data[offset + 1]! + 0.114 * data[offset + 2]!;
    points[index] = brightness;
    if (brightness >= glareBrightness) glaringPoints += 1;
  }
  return glaringPoints;
}

/** Returns how much each pixel differs from its neighbours: only sharp photos have strong edges. */
function findEdges(points: Float32Array, width: number, start: number, end: number): Float32Array {
  const edges = new Float32Array(end - start);
  for (let offset = start; offset < end; offset += 1) {
    const column = offset % width;
    if (column === 0 || column === width - 1) continue;
    const around =
      points[offset - 1]! + points[offset + 1]! + points[offset - width]! + points[offset + width]!;
    edges[offset - start] = 4 * points[offset]! - around;
  }
  return edges;
}

/** Calls `work` for chunks of the pixels from `start` to `end`, with a pause before each. */
async function inChunks(
  start: number,
  end: number,
  size: number,
  work: (start: number, end: number) => void,
): Promise<void> {
  for (let offset = start; offset < end; offset += size) {
    await wait();
    work(offset, Math.min(offset + size, end));
  }
}

const toYesNo = (isFaulty: boolean) => (isFaulty ? 'Yes' : 'No');

/** Returns the problems of a photo as JSON. The camera's angle can't be measured in the photo. */
export async function measure(
  { width, height, data }: Pixels,
  { Blur, Brightness, Contrast, Glare }: Limits,
): Promise<string> {
  const points = new Float32Array(width * height);
  const size = rowsAtOnce * width;
  const light = new Statistics();
  let glaringPoints = 0;
  await inChunks(0, points.length, size, (start, end) => {
    const piece = points.subarray(start, end);
    glaringPoints += readBrightness(data, start, piece);
    light.add(piece);
  });
  const edges = new Statistics();
  await inChunks(width, points.length - width, size, (start, end) =>
    edges.add(findEdges(points, width, start, end)),
  );
  const brightness = light.mean;
  const contrast = Math.sqrt(light.variance) / 128;
  const glare = (100 * glaringPoints) / (points.length || 1);
  return JSON.stringify({
    Issue: {
      Blur: toYesNo(edges.variance < Blur.Low),
      Glare: toYesNo(glare > Glare.High),
      Brightness: toYesNo(brightness < Brightness.Low || brightness > Brightness.High),
      Contrast: toYesNo(contrast < Contrast.Low || contrast > Contrast.High),
    },
  });
}

export function clamp(value: number, low: number, high: number): number {
  return Math.min(Math.max(value, low), high);
}

interface Touch {
  position: number;
  viewWidth: number;
  thumbSize: number;
  min: number;
  max: number;
  step: number;
}

/**
 * Returns the value for a touch position. The centre of a thumb stays half its size away from the
 * edges.
 */
export function getValueForPosition({
  position,
  viewWidth,
  thumbSize,
  min,
  max,
  step,
}: Touch): number {
  const share = (position - thumbSize / 2) / (viewWidth - thumbSize);
  const steps = Math.round((share * (max - min)) / step);
  // Steps of 0.1 would add up to 0.30000000000000004.
  const value = Number((min + steps * step).toPrecision(12));
  return Number.isFinite(value) ? clamp(value, min, max) : min;
}

/**
 * Returns true if a touch is meant for the lower of two thumbs. If both are at the same position,
 * the direction of the touch decides.
 */
export function isLowCloser(touchX: number, lowX: number, highX: number): boolean {
  if (lowX === highX) return touchX < lowX;
  return Math.abs(touchX - lowX) < Math.abs(touchX - highX);
}

/** Returns the distance of a value's thumb from the start of the rail. */
export function getOffset(value: number, { min, max, railWidth }: Record<string, number>): number {
  const offset = ((value - (min ?? 0)) / ((max ?? 0) - (min ?? 0))) * (railWidth ?? 0);
  return Number.isFinite(offset) ? offset : 0;
}

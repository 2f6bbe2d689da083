import { layoutDirection } from '#/platform/layout-direction';

interface Range {
  min: number;
  max: number;
  step: number;
}

/** Returns the next value for each key. The arrow keys follow the reading direction. */
export function getSliderKeys(
  value: number,
  { min, max, step }: Range,
): Partial<Record<string, number>> {
  const [back, forward] = layoutDirection.isRightToLeft()
    ? ['ArrowRight', 'ArrowLeft']
    : ['ArrowLeft', 'ArrowRight'];
  return {
    [back]: value - step,
    [forward]: value + step,
    ArrowDown: value - step,
    ArrowUp: value + step,
    PageDown: value - 4 * step,
    PageUp: value + 4 * step,
    Home: min,
    End: max,
  };
}

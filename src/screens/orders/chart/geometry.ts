import { BarChartConstants } from '#/constants';

const { defaultFontSize, defaultYAxisOffset, xBarSubtractionOffset } = BarChartConstants;

export interface BarChartPoint {
  label: string;
  value: number;
}

export interface BarChartInput {
  data: readonly BarChartPoint[];
  /** Position of the highest grid line; the title is above it. */
  yStart: number;
  /** Number of grid lines. */
  numLines: number;
  /** Height of the labels below the bars. */
  bottomPadding: number;
  canvasHeight: number;
  canvasWidth: number;
  /** Moves the bars and their labels towards the y axis. */
  xLabelOffsetDefault: number;
  yLabelFontSize?: number;
  xLabelFontSize?: number;
  yAxisLabelFunction?: (value: number | string) => string;
}

interface Bar {
  left: number;
  /** Height of the bar at the end of the animation. */
  height: number;
}

const cornerRadius = 8;

/** Returns the maximum of the scale, which is a multiple of the number of grid lines. */
function getRoundedMaxValue(data: readonly BarChartPoint[], numLines: number): number {
  const highest = Math.max(0, ...data.map(({ value }) => value));
  return Math.ceil(highest / numLines) * numLines || numLines;
}

/** Returns the positions of all parts of the chart. Bars and grid lines have the same scale. */
export function getBarChartGeometry({
  data,
  yStart,
  numLines,
  bottomPadding,
  canvasHeight,
  canvasWidth,
  xLabelOffsetDefault,
  yLabelFontSize = defaultFontSize,
  xLabelFontSize = defaultFontSize,
  yAxisLabelFunction = String,
}: BarChartInput) {
  const top = getRoundedMaxValue(data, numLines);
  const clippedHeight = canvasHeight - bottomPadding;
  const room = clippedHeight - yStart;
  // A character is about half as wide as it is high.
  const yAxisXCoord =
    defaultYAxisOffset + (yLabelFontSize / 2) * String(yAxisLabelFunction(top)).length;

  const gridLines = Array.from({ length: numLines }, (_, index) => ({
    yCoord: yStart + (index * room) / numLines,
    yAxisLabel: yAxisLabelFunction(String((top / numLines) * (numLines - index))),
  }));

  const start = yAxisXCoord - xLabelOffsetDefault;
  const step = (canvasWidth - 2 - start) / (data.length + 1);
  const bars = data.map(
    ({ value }, index): Bar => ({
      left: start + (index + 1) * step,
      height: (Math.max(0, value) / top) * room,
    }),
  );

  return {
    gridLines,
    bars,
    clippedHeight,
    yAxisZeroText: yAxisLabelFunction('0'),
    yAxisXCoord,
    /** Moves the labels to the left of their bars. */
    barXOffset: xLabelFontSize - xBarSubtractionOffset,
  };
}

/** Returns all bars as one path. `progress` is the state of the animation, from 0 to 1. */
export function getBarsPath(
  bars: readonly Bar[],
  { width, baseline, progress }: { width: number; baseline: number; progress: number },
): string {
  return bars
    .map(({ left, height: fullHeight }) => {
      const height = fullHeight * progress;
      if (height <= 0) return '';
      const x = Math.min(cornerRadius, width / 2);
      const y = Math.min(cornerRadius, height / 2);
      const corner = (right: number, down: number) => `a${x} ${y} 0 0 1 ${right} ${down}`;
      return [
        `M${left + x} ${baseline - height}`,
        `h${width - 2 * x}${corner(x, y)}`,
        `v${height - 2 * y}${corner(-x, y)}`,
        `h${2 * x - width}${corner(-x, -y)}`,
        `v${2 * y - height}${corner(x, -y)}z`,
      ].join('');
    })
    .join('');
}

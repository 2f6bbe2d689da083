import { BarChartConstants } from '#/constants';
import { type BarChartInput, getBarChartGeometry, getBarsPath } from './geometry';

const chartOf = (values: number[], others: Partial<BarChartInput> = {}) =>
  getBarChartGeometry({
    data: values.map((value, index) => ({ label: `Week ${index}`, value })),
    yStart: BarChartConstants.yStartDefault,
    numLines: BarChartConstants.numLinesDefault,
    bottomPadding: BarChartConstants.bottomPaddingDefault,
    canvasHeight: BarChartConstants.canvasDimensionDefault,
    canvasWidth: BarChartConstants.canvasDimensionDefault,
    xLabelOffsetDefault: BarChartConstants.xLabelOffsetDefault,
    ...others,
  });

test.each([
  ['a multiple of the lines', [100, 300, 250], ['300', '225', '150', '75'], [1 / 3, 1, 5 / 6]],
  ['raised to a multiple', [1234.5], ['1236', '927', '618', '309'], [1234.5 / 1236]],
  ['nothing but zeros', [0, 0], ['4', '3', '2', '1'], [0, 0]],
  ['no data', [], ['4', '3', '2', '1'], []],
  ['an amount below zero', [-5, 8], ['8', '6', '4', '2'], [0, 1]],
])('bars and grid lines have the same scale: %s', (_name, values, labels, shares) => {
  const { bars, gridLines } = chartOf(values);
  expect(gridLines.map(({ yAxisLabel }) => yAxisLabel)).toEqual(labels);
  // From the top grid line at 100 to the axis at 330.
  bars.forEach(({ height }, index) => {
    expect(height / 230).toBeCloseTo(shares[index] ?? Number.NaN);
  });
  expect(bars).toHaveLength(shares.length);
});

test('the axis leaves room for the widest amount, and the bars share the rest', () => {
  const { bars, yAxisXCoord } = chartOf([1236, 1, 1, 1, 1, 1], {
    yLabelFontSize: 12,
    yAxisLabelFunction: (value) => `$ ${value}`.padEnd(7),
  });
  expect(yAxisXCoord).toBe(45);
  expect(bars[0]?.left).toBeCloseTo(58.29);
  expect(bars[5]?.left).toBeCloseTo(299.71);
});

test('a bar that has hardly grown has a valid shape', () => {
  const shape = getBarsPath([{ left: 10, height: 100 }], { width: 20, baseline: 330, progress: 0 });
  expect(shape).toBe('');
  const low = getBarsPath([{ left: 10, height: 100 }], { width: 20, baseline: 330, progress: 0.1 });
  expect(low).toContain('M18 320');
  expect(low).toContain('v0a');
});

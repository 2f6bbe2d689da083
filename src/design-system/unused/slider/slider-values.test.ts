import { getOffset, getValueForPosition, isLowCloser } from './slider-values';

test.each([
  [0, 0],
  [12, 0],
  [38, 15],
  [62, 25],
  [111, 50],
  [212, 100],
  [300, 100],
])('a touch at %i selects the value %i', (position, value) => {
  const track = { viewWidth: 224, thumbSize: 24, min: 0, max: 100, step: 5 };
  expect(getValueForPosition({ ...track, position })).toBe(value);
});

test("steps of 0.1 are not affected by rounding errors, and a track without width or range doesn't move", () => {
  const track = { viewWidth: 224, thumbSize: 24, min: 0, max: 1, step: 0.1 };
  expect(getValueForPosition({ ...track, position: 72 })).toBe(0.3);
  expect(getValueForPosition({ ...track, position: 12, viewWidth: 24 })).toBe(0);
  expect(getValueForPosition({ ...track, position: 72, max: 0 })).toBe(0);
  expect(getOffset(5, { min: 5, max: 5, railWidth: 200 })).toBe(0);
});

test.each([
  [10, 20, 20, true],
  [20, 20, 20, false],
  [15, 10, 20, false],
  [14, 10, 20, true],
])('a touch at %i moves the lower of the thumbs at %i and %i: %s', (x, low, high, isLow) => {
  expect(isLowCloser(x, low, high)).toBe(isLow);
});

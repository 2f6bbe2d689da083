import { measure } from './measure';

const limits = {
  Blur: { Low: 10 },
  Glare: { High: 15 },
  Brightness: { Low: 75, High: 200 },
  Contrast: { Low: 0.1, High: 0.7 },
};

const side = 40;

/** Checks a grey image with the given brightness at each pixel. */
async function findProblems(getBrightness: (x: number, y: number) => number) {
  const data = Array.from({ length: side * side }, (_, place) => {
    const brightness = getBrightness(place % side, Math.floor(place / side));
    return [brightness, brightness, brightness, 255];
  }).flat();
  const { Issue } = JSON.parse(await measure({ width: side, height: side, data }, limits));
  return Object.keys(Issue).filter((fault) => Issue[fault] !== 'No');
}

const stripes = (x: number) => (x % 8 < 4 ? 90 : 170);

test.each<[string, Parameters<typeof findProblems>[0], string[]]>([
  ['sharp stripes', stripes, []],
  ['a soft change from dark to bright', (x) => 60 + x * 4, ['Blur']],
  ['a plain wall', () => 130, ['Blur', 'Contrast']],
  ['a reflection over a quarter of it', (x, y) => (x < 20 && y < 20 ? 255 : stripes(x)), ['Glare']],
  ['a shelf at night', (x) => stripes(x) / 3, ['Brightness']],
])('%s', async (_name, picture, faults) => {
  expect(await findProblems(picture)).toEqual(faults);
});

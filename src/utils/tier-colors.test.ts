import {
  darkenColor,
  ensureHashPrefix,
  generateCrownColor,
  generateTierColors,
} from './tier-colors';

test.each([
  ['bronze', '#FFDFB2', ['#F8CB8B', '#BE6F00', '#000000']],
  ['gold, though it looks orange', '#FF9800', ['#FFE76E', '#CD9324', '#FFFFFF']],
  ['silver', '#CCCCCC', ['#D9DCDE', '#6C767F', '#000000']],
  ['platinum', '#3A4045', ['#FFFFFF', '#161819', '#FFFFFF']],
  ['blue', '#0000FF', ['#9898b3', '#505062', '#FFFFFF']],
  ['very dark', '#1A1A1A', ['#e6e6e6', '#1a1a1a', '#FFFFFF']],
  ['green', '#2E7D32', ['#23a929', '#1c6320', '#FFFFFF']],
  ['very light', '#E0F7FA', ['#cdd9da', '#506062', '#000000']],
  ['a red whose hue is a whole turn', '#FF0001', ['#c20a0a', '#7c0303', '#FFFFFF']],
  ['read without its transparency', '#FFDFB2CC', ['#F8CB8B', '#BE6F00', '#000000']],
])(
  'the colours of icon and text for a tier colour: %s',
  (_name, color, [outer, inner, textColor]) => {
    expect(generateTierColors(color)).toEqual({ outer, inner, stroke: inner, textColor });
  },
);

test.each([
  ['FFDFB2', '#FFDFB2'],
  [' #2E7D32 ', '#2E7D32'],
  ...['', undefined, null, 12, 'gold', '#FFF'].map((value) => [value, '#FFDFB2']),
])('a server’s %p is rendered as %s', (value, expected) => {
  expect(ensureHashPrefix(value)).toBe(expected);
});

test('colours that are derived from another one', () => {
  expect(generateCrownColor('#FFDFB2')).toBe('#cc7700');
  const shades = [20, 100, 0].map((percent) => darkenColor('#FFDFB2', percent));
  expect(shades).toEqual(['#ccb28e', '#000000', '#ffdfb2']);
  expect(darkenColor('#808080', -50)).toBe('#c0c0c0');
});

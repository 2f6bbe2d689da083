import { getDirectionMark } from './direction-mark';

let mockIsRightToLeft = true;
jest.mock('#/platform/layout-direction', () => ({
  layoutDirection: { isRightToLeft: () => mockIsRightToLeft },
}));

const mark = '\u200F';

test.each([
  [true, ['Crunela بنصف السعر'], mark],
  [true, [undefined, ['12 ', 'Trevalo', ' قسيمة']], mark],
  [true, ['بطاقة Visa'], ''],
  [true, ['Crunela Ready Salted, 150 g.'], ''],
  [false, ['Crunela بنصف السعر'], ''],
])('right to left is %p: %j is preceded by %j', (isRightToLeft, parts, expected) => {
  mockIsRightToLeft = isRightToLeft;
  expect(getDirectionMark(...parts)).toBe(expected);
});

import { getReadingMark } from './reading-mark';

let mockIsRightToLeft = true;
jest.mock('#/platform/layout-direction', () => ({
  layoutDirection: { isRightToLeft: () => mockIsRightToLeft },
}));

const mark = '\u200F';

test.each([
  [true, ['Crunela بنصف السعر'], mark],
  [true, [undefined, ['12 ', 'Trevalo', ' قسيمة']], mark],
  [true, ['بطاقة Visa'], undefined],
  [true, ['Crunela Ready Salted, 150 g.'], undefined],
  [false, ['Crunela بنصف السعر'], undefined],
])('right to left is %p: before %j stands %j', (isRightToLeft, parts, expected) => {
  mockIsRightToLeft = isRightToLeft;
  expect(getReadingMark(...parts)).toBe(expected);
});

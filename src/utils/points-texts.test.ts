import { getPointTextForPoland, getTargetText, getToastPointText } from './points-texts';

const texts = {
  Points_Keys: '["pkt", "punkt", "punkty", "punktów"]',
  pts: 'pts',
  Opportunities_Upto_Points: 'Up to',
  Promotion_Cash_Toast: 'You save',
  Order_Points_Earned_from_promotion: 'earned from promotions',
};

test.each([
  [1, 'punkt'],
  [3, 'punkty'],
  [5, 'punktów'],
  [22, 'punktów'],
  [0, 'punkt'],
  [undefined, 'punkt'],
  ['0', 'punktów'],
  ['1 000', 'punktów'],
])('the word for %s points is %s', (count, expected) => {
  expect(getPointTextForPoland(count, texts)).toBe(expected);
});

test('the word is replaced within a text', () => {
  expect(getPointTextForPoland(2, texts, '2 pkt za zadanie')).toBe('2 punkty za zadanie');
  expect(getPointTextForPoland(2, texts, '2 punktów')).toBe('2 punkty');
  expect(getPointTextForPoland(2, { Points_Keys: 'none' }, '2 pkt')).toBe('2 pkt');
});

test('badges and toasts', () => {
  const format = (points: number | string) => `${points}.-`;
  expect(getTargetText(50, texts, format, true)).toBe('Up to 50.- pts');
  expect(getTargetText(50, texts, format, false)).toBe('50.- pts');
  expect(getToastPointText(texts, 3, 'pl_PL')).toBe('3 punkty earned from promotions');
  expect(getToastPointText(texts, '$3', 'en', true)).toBe('You save $3');
});

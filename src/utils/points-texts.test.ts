import {
  getPointTextForPoland,
  getTargetText,
  getToastPointText,
  pluralizePoints,
} from './points-texts';

const texts = {
  Points_Keys: '["pkt", "punkt", "punkty", "punktów"]',
  pts: 'pts',
  Opportunities_Upto_Points: 'Up to',
  Promotion_Cash_Toast: 'You save',
  Order_Points_Earned_from_promotion: 'earned from promotions',
};

test.each([
  ['punkt', [1, '1', 0, undefined]],
  ['punkty', [2, 4]],
  ['punktów', [5, 12, 22, '1 002']],
])('Polish has the word %s after certain numbers', (word, counts) => {
  expect(counts.filter((count) => getPointTextForPoland(count, texts) !== word)).toEqual([]);
});

test.each([
  ['pl_PL', 2, '2 pkt za zadanie', '2 punkty za zadanie'],
  ['pl_PL', 2, '<b>2 punktów</b>', '<b>2 punkty</b>'],
  ['pl_PL', 2, 'Płać punktami: 2 punktów', 'Płać punktami: 2 punkty'],
  ['ar_SA', 5, 'رصيدك من النقاط: 5 نقطة.', 'رصيدك من النقاط: 5 نقاط.'],
  ['ar_SA', 50, '50 نقطة', '50 نقطة'],
  ['en', 1, '1 points', '1 point'],
  ['es_ES', 1, '1 pto.', '1 pto.'],
])('the word is replaced within a text: %s, %p', (language, points, text, expected) => {
  const Points_Keys = {
    pl_PL: texts.Points_Keys,
    ar_SA: '["نقاط","نقطة","نقاط","نقطة"]',
    en: '["points","point","points","points"]',
  }[language];
  expect(pluralizePoints(text, points, language, { Points_Keys })).toBe(expected);
});

test('texts stay as they are where the translation lists no forms', () => {
  expect(getPointTextForPoland(2, { Points_Keys: 'none' }, '2 pkt')).toBe('2 pkt');
});

test('badges and toasts', () => {
  const format = (points: number | string) => `${points}.-`;
  expect(getTargetText(50, texts, format, true)).toBe('Up to 50.- pts');
  expect(getTargetText(50, texts, format, false)).toBe('50.- pts');
  expect(getToastPointText(texts, 3, 'pl_PL')).toBe('3 punkty earned from promotions');
  expect(getToastPointText(texts, '$3', 'en', true)).toBe('You save $3');
});

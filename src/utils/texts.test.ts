import {
  Capitalize,
  capitalizeFirst,
  getMessageFromTemplate,
  getTextValue,
  isHtmlContent,
  maskCharacter,
  normalizeText,
  sanitizeDisplayValue,
  toCapitals,
  toTitleCase,
  truncateText,
} from './texts';

test('templates', () => {
  const template = '{used} of {limit}, still {used}';
  expect(getMessageFromTemplate(template, { used: '$1', limit: 0 })).toBe('$1 of 0, still $1');
  expect(getMessageFromTemplate('Hello {name}!', {})).toBe('Hello !');
  expect(getMessageFromTemplate(undefined, { used: 1 })).toBe('');
});

test('capital letters', () => {
  expect(Capitalize('écija MARKET 2a')).toBe('Écija MARKET 2a');
  expect(toTitleCase('LA ESQUINA de Ana')).toBe('La Esquina De Ana');
  expect(toTitleCase('İNCİ IŞIK illy', 'tr')).toBe('İnci Işık İlly');
  expect(Capitalize('illy', 'es_MX')).toBe('Illy');
  expect(['150 g', 'botella de vidrio'].map((text) => capitalizeFirst(text))).toEqual([
    '150 g',
    'Botella de vidrio',
  ]);
  expect([toCapitals('ile', 'tr_TR'), toCapitals('with')]).toEqual(['İLE', 'WITH']);
  expect(truncateText('Abarrotes Doña Lupita', 21)).toBe('Abarrotes Doña Lupita');
  expect(truncateText('Abarrotes Doña Lupita 2', 21)).toHaveLength(21);
  expect(maskCharacter('5551234567', 'X', 3)).toBe('XXXXXXX567');
  expect(maskCharacter('12', 'X', 3)).toBe('12');
  expect(sanitizeDisplayValue(' Chips <b>Salt</b>\n 45 g ')).toBe('Chips Salt 45 g');
  expect(sanitizeDisplayValue(undefined)).toBe('');
});

test.each([
  ['Read <a href="x">this</a>', true],
  ['10 &amp; 20', true],
  ['less < more > less', false],
  ['Salt & vinegar; 45 g', false],
  ['', false],
])('%j contains markup: %s', (text, expected) => {
  expect(isHtmlContent(text)).toBe(expected);
});

test('accents are removed, letters and case stay the same', () => {
  expect(normalizeText('Açık Ürün')).toBe('Acık Urun');
  expect(normalizeText('Ñandú')).toBe('Nandu');
});

test.each([
  ['<p>Hello</p>\n<p>World</p>', 'Hello World'],
  ['&lt;b&gt; &#233;', '<b> é'],
  ['Promoci&oacute;n', 'Promoción'],
  ['a <b', 'a'],
  [null, ''],
])('the words of %j', (html, text) => expect(getTextValue(html)).toBe(text));

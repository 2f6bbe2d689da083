import { getLanguageWithFallback } from './languages';

test.each([
  ['es_ES', ['en', 'es'], 'es'],
  ['es', ['en', 'es_MX'], 'es_MX'],
  ['es_MX', ['es-ES', 'es-MX'], 'es-MX'],
  ['es_CL', ['es_ES', 'es_CL'], 'es_CL'],
  ['ar_EG', ['EN', 'AR'], 'AR'],
  ['ro_RO', ['en', 'ru'], undefined],
])('a text in %s is found among %j', (language, codes, expected) => {
  const texts = Object.fromEntries(codes.map((code) => [code, code]));
  expect(getLanguageWithFallback(texts, language)).toBe(expected);
});

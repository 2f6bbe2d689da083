import type { CountryName } from '../src/constants';
import { localise } from './market';

const en = 'Free with $1,500';
const both = { en, ar: 'مجانًا مع طلب بقيمة 1,500$' };

test.each<[CountryName, string, typeof en | typeof both, string]>([
  ['NewZealand', 'en', both, 'Free with $1,500'],
  ['Brazil', 'pt_BR', both, 'Free with R$1.500'],
  ['Poland', 'pl_PL', both, 'Free with 1 500 zł'],
  ['Egypt', 'ar_EG', both, 'مجانًا مع طلب بقيمة 1,500 ج.م'],
  // Among English words an Arabic symbol would turn the sentence round.
  ['Egypt', 'ar_EG', en, 'Free with 1,500 EGP'],
])('a text for %s in "%s" has the currency of the country', (country, language, wording, text) => {
  expect(localise(country, wording)[language]).toBe(text);
});

import { escapeRegExp, LanguageCodes, type Texts } from '#/constants';

type PointFormat = (points: number | string) => string;

function readForms(texts: Texts): string[] {
  try {
    const forms: unknown = JSON.parse(texts.Points_Keys || '[]');
    return Array.isArray(forms) ? forms.map(String) : [];
  } catch {
    return [];
  }
}

/**
 * Replaces the Polish word for points with the form that the number requires. The translations list
 * the forms: any, 0 or 1, 2 to 4, more. Without a text, only the word is returned.
 */
export function getPointTextForPoland(
  count: number | string | null | undefined,
  texts: Texts,
  text = '',
): string {
  const forms = readForms(texts);
  if (forms.length === 0) return text;
  const number = Number(count || 0);
  const isFew = number >= 2 && number <= 4;
  const form = forms[isFew ? 2 : !count || number === 1 ? 1 : 3] ?? '';
  if (!text) return form;
  // "punkt" begins the other forms too, so the longest one has to be looked for first.
  const words = forms.filter(Boolean).sort((a, b) => b.length - a.length);
  return text.replace(new RegExp(words.map(escapeRegExp).join('|')), () => form);
}

function joinWords(...words: (string | undefined)[]): string {
  return words.filter(Boolean).join(' ');
}

/**
 * Returns the badge of a target on the Polish site: the points, with the matching form of the word.
 */
export function getPolandPointText(
  points: number | string,
  texts: Texts,
  pointFormat: PointFormat,
): string {
  return joinWords(pointFormat(points), getPointTextForPoland(points, texts) || texts.pts);
}

/** Badge of a target: what it gave, or "up to" as much while it is open. */
export function getTargetText(
  points: number | string,
  texts: Texts,
  pointFormat: PointFormat,
  isOpen: boolean,
): string {
  return joinWords(isOpen ? texts.Opportunities_Upto_Points : '', pointFormat(points), texts.pts);
}

/** Returns the title of the toast about points or a discount from a promotion. */
export function getToastPointText(
  texts: Texts,
  amount: number | string,
  languageCode: string,
  isCash = false,
): string {
  if (isCash) return joinWords(texts.Promotion_Cash_Toast, String(amount));
  const isPolish = languageCode === LanguageCodes.pl_PL;
  const word = (isPolish && getPointTextForPoland(amount, texts)) || texts.pts;
  return joinWords(String(amount), word, texts.Order_Points_Earned_from_promotion);
}

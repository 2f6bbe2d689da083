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
 * Puts the Polish word for points into the form that the count asks for. The forms are a list in
 * the translations: any, for one, for two to four, for more. Without a text the word stands alone.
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

/** Badge of a target on the Polish site: the points and the word in its form. */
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

/** Title of the toast about points, or money off, that a promotion gives. */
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

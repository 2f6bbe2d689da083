import { LanguageCodes } from '#/constants';
import { useLanguage } from '#/hooks/language/use-language';
import { useTranslate } from '#/i18n/use-translate';
import { getPointTextForPoland } from '#/utils/points-texts';

/** Returns the word for "points" after a number; Polish has several plural forms. */
export function usePointsWord(): (points?: number) => string {
  const { Translate } = useTranslate();
  const { currentLanguageCode } = useLanguage();
  return (points) =>
    currentLanguageCode === LanguageCodes.pl_PL
      ? getPointTextForPoland(points, Translate)
      : Translate.HomeView_points;
}

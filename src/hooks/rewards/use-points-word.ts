import { LanguageCodes } from '#/constants';
import { useLanguage } from '#/hooks/language/use-language';
import { useTranslate } from '#/i18n/use-translate';
import { getPointTextForPoland } from '#/utils/points-texts';

/** The word after a number of points; Polish has a form for each kind of number. */
export function usePointsWord(): (points?: number) => string {
  const { Translate } = useTranslate();
  const { currentLanguageCode } = useLanguage();
  return (points) =>
    currentLanguageCode === LanguageCodes.pl_PL
      ? getPointTextForPoland(points, Translate)
      : Translate.HomeView_points;
}

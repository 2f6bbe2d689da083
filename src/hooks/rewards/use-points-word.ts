import { useTranslate } from '#/i18n/use-translate';

/** Returns the word for "points" after a number. */
export function usePointsWord(): (points?: number) => string {
  const { Translate, pluralizePoints } = useTranslate();
  return (points) => pluralizePoints(Translate.HomeView_points, points);
}

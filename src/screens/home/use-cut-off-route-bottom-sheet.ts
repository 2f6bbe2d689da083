import { useEffect, useEffectEvent, useState } from 'react';
import type { RecordId } from '#/domain/pricing/types';
import { useEnv } from '#/hooks/api/use-env';
import { useLanguage } from '#/hooks/language/use-language';
import { useOnReturn } from '#/hooks/navigation/use-on-return';
import { useDayJS } from '#/hooks/ui/use-dayjs';
import { useAppSelector } from '#/state/hooks';
import { selectCategories } from '#/state/selectors';
import dayjs from '#/utils/dates/dayjs';
import { readCutOff } from '#/utils/dates/deliveries';
import { getDiff } from '#/utils/dates/durations';
import { type DateInput, parseDay } from '#/utils/dates/parse-date';

export interface CutOffRoute {
  id: RecordId;
  /** Date of the next visit as it is shown; undefined when no delivery is planned. */
  nextVisitDate?: string;
  /** How long orders are taken, such as "2d 3h"; empty when that is over. */
  countdown?: string;
}

interface CutOffRoutes {
  isLoading: boolean;
  routes: CutOffRoute[];
}

/** The two largest parts of the time that is left. */
function describeTimeLeft(cutOff: number): string | undefined {
  if (Number.isNaN(cutOff)) return undefined;
  const { days, hours, minutes } = getDiff(dayjs(), dayjs(cutOff));
  const parts = [
    { unit: 'd', value: days },
    { unit: 'h', value: hours },
    { unit: 'm', value: minutes },
  ];
  return parts
    .filter(({ value }) => value > 0)
    .slice(0, 2)
    .map(({ unit, value }) => `${value}${unit}`)
    .join(' ');
}

/**
 * When each route delivers next, and how long it takes orders. Counted again with each load and
 * whenever the user comes back.
 */
export function useCutOffRouteBottomSheet(dateFormat: string) {
  const { API_SITE_ID } = useEnv();
  const { currentLanguageCode } = useLanguage();
  // The date library knows the names of a language once this has run.
  const { calendarConst } = useDayJS();
  const categories = useAppSelector(selectCategories);
  const [routeCutOffData, setRouteCutOffData] = useState<CutOffRoutes>({
    isLoading: true,
    routes: [],
  });

  const getNextVisitDateFormatted = (date: DateInput) => {
    const visit = parseDay(date);
    if (!visit || visit.isBefore(dayjs().startOf('day'))) return undefined;
    return visit.locale(currentLanguageCode).format(dateFormat);
  };
  const calculateCountdownToCutoff = (cutOff: string | undefined) =>
    describeTimeLeft(readCutOff(cutOff, API_SITE_ID));

  const count = useEffectEvent(() => {
    const routes = (categories ?? []).map((category): CutOffRoute => {
      const nextVisitDate = getNextVisitDateFormatted(category.nextVisitDate);
      const countdown = nextVisitDate && calculateCountdownToCutoff(category.cutoffDate);
      return { id: category.routeTypeId, nextVisitDate, countdown };
    });
    setRouteCutOffData({ isLoading: false, routes });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: what is read follows from these
  useEffect(
    () => count(),
    [categories, currentLanguageCode, dateFormat, API_SITE_ID, calendarConst],
  );
  useOnReturn(() => count());

  return { routeCutOffData };
}

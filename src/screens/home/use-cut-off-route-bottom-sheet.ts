import { useEffect, useEffectEvent, useState } from 'react';
import { useEnv } from '#/hooks/api/use-env';
import { useLanguage } from '#/hooks/language/use-language';
import { useOnReturn } from '#/hooks/navigation/use-on-return';
import { useDayJS } from '#/hooks/ui/use-dayjs';
import { useAppSelector } from '#/state/hooks';
import { selectCategories } from '#/state/selectors';
import type { DateInput, RecordId } from '#/types/common';
import dayjs from '#/utils/dates/dayjs';
import { getCutOffTime } from '#/utils/dates/deliveries';
import { getDiff } from '#/utils/dates/durations';
import { parseDay } from '#/utils/dates/parse-date';

export interface CutOffRoute {
  id: RecordId;
  /** Date of the next visit, formatted for display; undefined if no delivery is planned. */
  nextVisitDate?: string;
  /** Time left to order, such as "2d 3h"; empty when it is over. */
  countdown?: string;
}

interface CutOffRoutes {
  isLoading: boolean;
  routes: CutOffRoute[];
}

/** Formats the two largest units of the time left. */
function describeTimeLeft(cutOff: number, now: number): string | undefined {
  if (Number.isNaN(cutOff)) return undefined;
  const { days, hours, minutes } = getDiff(dayjs(now), dayjs(cutOff));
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
 * The next delivery of each route, and the time left to order for it. Recalculated after each load,
 * and when the user returns to the app, since the time left would be wrong after some hours.
 */
export function useCutOffRouteBottomSheet(dateFormat: string) {
  const { API_SITE_ID } = useEnv();
  const { currentLanguageCode } = useLanguage();
  // Loads the names of the language into the date library.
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
    describeTimeLeft(getCutOffTime(cutOff, API_SITE_ID), Date.now());

  const calculate = useEffectEvent(() => {
    const routes = (categories ?? []).map((category): CutOffRoute => {
      const nextVisitDate = getNextVisitDateFormatted(category.nextVisitDate);
      const countdown = nextVisitDate && calculateCountdownToCutoff(category.cutoffDate);
      return { id: category.routeTypeId, nextVisitDate, countdown };
    });
    setRouteCutOffData({ isLoading: false, routes });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: calculates the dates again when one of these changes
  useEffect(
    () => calculate(),
    [categories, currentLanguageCode, dateFormat, API_SITE_ID, calendarConst],
  );
  useOnReturn(() => calculate());

  return { routeCutOffData };
}

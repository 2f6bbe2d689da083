import { useState } from 'react';
import { useDayJS } from '#/hooks/ui/use-dayjs';
import { useToday } from '#/hooks/ui/use-today';
import { daysAround } from '#/utils/dates/month-grid';

/**
 * The month that a calendar shows. It follows the selected day, unless the user has moved on with
 * the arrows.
 */
export function useCalendarGrid(chosen?: Date) {
  const today = useToday();
  const selected = chosen ?? new Date(today);
  const { dayjs } = useDayJS();
  const [shown, setShown] = useState({ date: selected, selected });
  if (!dayjs(selected).isSame(shown.selected, 'day')) setShown({ date: selected, selected });
  // Created on every render, since its names depend on the current language.
  const month = dayjs(shown.date).startOf('month');
  return {
    month,
    daysArray: daysAround(month),
    changeMonth: (by: number) => setShown({ ...shown, date: month.add(by, 'month').toDate() }),
  };
}

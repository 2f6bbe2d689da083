import { useState } from 'react';
import { Platform } from 'react-native';
import { parseDay } from '#/utils/dates/parse-date';
import type { DateRecord } from './use-calendar';

export interface DatePickerEvent {
  type: 'set' | 'dismissed';
}

interface NativeCalendarProps {
  /** Gets a single day as start and as end. */
  applyDateFilter?: (start: Date, end?: Date) => void;
  dateObject?: DateRecord;
  /** Date that is selected at first; wins over that of `dateObject`. */
  initialSelectedDate?: string;
  onCloseCalendar?: () => void;
  /** The first and the last day that can be picked. */
  earliest?: Date;
  latest?: Date;
  /** Where a calendar without a date opens, when that is years away: it then asks for the year first. */
  opensAt?: Date;
  /** Whether a first and a last day are picked, not a single one. */
  isPeriod?: boolean;
}

interface Picked {
  date: Date;
  endDate?: Date;
  /** Until something is picked. */
  page?: Date;
}

/** iPhones show the picker inside the calendar's own sheet; elsewhere it is a dialog of its own. */
export const isPickerDialog = Platform.OS !== 'ios';

const usualEarliest = new Date(1960, 0, 1);
const usualLatest = new Date(2030, 11, 31);

/** The day, or the period, that the picker holds, and what a pick does. */
export function useNativeCalendar({
  applyDateFilter,
  dateObject,
  initialSelectedDate,
  onCloseCalendar,
  earliest: minDate = usualEarliest,
  latest: maxDate = usualLatest,
  opensAt,
  isPeriod = false,
}: NativeCalendarProps) {
  const [{ date, endDate, page }, setPicked] = useState<Picked>(() => {
    const { start, end } = isPeriod && dateObject ? dateObject : {};
    const first = parseDay(initialSelectedDate || dateObject?.date || start)?.toDate();
    const date = first ?? new Date();
    return { date, endDate: parseDay(end)?.toDate() ?? date, page: first ? undefined : opensAt };
  });
  const onChangeNative = ({ type }: DatePickerEvent, picked?: Date) => {
    if (type === 'dismissed') {
      if (isPickerDialog) onCloseCalendar?.();
      return;
    }
    if (!picked) return;
    if (isPeriod) {
      // After a whole period the next press begins another one.
      if (endDate) setPicked({ date: picked });
      else if (picked < date) setPicked({ date: picked, endDate: date });
      else setPicked({ date, endDate: picked });
      return;
    }
    setPicked({ date: picked });
    if (isPickerDialog) applyDateFilter?.(picked, picked);
  };
  const applyPeriod = () => {
    // One day is a period too.
    const last = endDate ?? date;
    setPicked({ date, endDate: last });
    applyDateFilter?.(date, last);
  };
  return {
    date,
    endDate: isPeriod ? endDate : undefined,
    opensAt: page,
    minDate,
    maxDate,
    onChangeNative,
    applyPeriod: isPeriod ? applyPeriod : undefined,
  };
}

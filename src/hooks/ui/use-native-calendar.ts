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
  /** Initially selected date; takes precedence over that of `dateObject`. */
  initialSelectedDate?: string;
  onCloseCalendar?: () => void;
  /** The first and the last day that can be picked. */
  earliest?: Date;
  latest?: Date;
  /**
   * Month at which a calendar without a date opens. Set it if the date is probably years ago: the
   * year is then selected first.
   */
  opensAt?: Date;
  /** True to select a first and a last day instead of a single one. */
  isPeriod?: boolean;
}

interface Picked {
  date: Date;
  endDate?: Date;
  /** The page that is shown until a date is selected. */
  page?: Date;
}

/** On iOS the picker is rendered inside the calendar's sheet; elsewhere it is a separate dialog. */
export const isPickerDialog = Platform.OS !== 'ios';

const defaultEarliest = new Date(1960, 0, 1);
const defaultLatest = new Date(2030, 11, 31);

/** Keeps the selected day or period of the native date picker, and handles its changes. */
export function useNativeCalendar({
  applyDateFilter,
  dateObject,
  initialSelectedDate,
  onCloseCalendar,
  earliest: minDate = defaultEarliest,
  latest: maxDate = defaultLatest,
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
      // After a complete period the next press starts a new one.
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

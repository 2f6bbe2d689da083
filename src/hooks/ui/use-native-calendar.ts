import { useState } from 'react';
import { Platform } from 'react-native';
import { readDay } from '#/utils/dates/read-date';
import type { DateRecord } from './use-calendar';

export interface DatePickerEvent {
  type: 'set' | 'dismissed';
}

interface NativeCalendarProps {
  /** Gets the picked day as start and as end. */
  applyDateFilter?: (start: Date, end?: Date) => void;
  dateObject?: DateRecord;
  /** Goes before the date of `dateObject`. */
  initialSelectedDate?: string;
  onCloseCalendar?: () => void;
  /** The first and the last day that can be picked. */
  earliest?: Date;
  latest?: Date;
}

/** iPhones show the picker inside the calendar's own sheet; elsewhere it is a dialog of its own. */
export const isPickerDialog = Platform.OS !== 'ios';

const usualEarliest = new Date(1960, 0, 1);
const usualLatest = new Date(2030, 11, 31);

/** The date that the picker holds, and what a pick does. */
export function useNativeCalendar({
  applyDateFilter,
  dateObject,
  initialSelectedDate,
  onCloseCalendar,
  earliest: minDate = usualEarliest,
  latest: maxDate = usualLatest,
}: NativeCalendarProps) {
  const first = initialSelectedDate || dateObject?.date;
  const [date, setDate] = useState(() => readDay(first)?.toDate() ?? new Date());
  const onChangeNative = ({ type }: DatePickerEvent, picked?: Date) => {
    if (type === 'dismissed') {
      if (isPickerDialog) onCloseCalendar?.();
      return;
    }
    if (!picked) return;
    setDate(picked);
    if (isPickerDialog) applyDateFilter?.(picked, picked);
  };
  return { date, minDate, maxDate, onChangeNative };
}

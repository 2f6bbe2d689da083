import { useState } from 'react';
import { Platform } from 'react-native';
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
}

/** iPhones show the picker inside the calendar's own sheet; elsewhere it is a dialog of its own. */
export const isPickerDialog = Platform.OS !== 'ios';

const minDate = new Date(1960, 0, 1);
const maxDate = new Date(2030, 11, 31);

/** A day alone is read in local time; the language itself would take it for midnight in UTC. */
function readLocal(date: string): Date {
  return new Date(/^\d{4}-\d{2}-\d{2}$/.test(date) ? `${date}T00:00` : date);
}

/** The date that the picker holds, and what a pick does. */
export function useNativeCalendar({
  applyDateFilter,
  dateObject,
  initialSelectedDate,
  onCloseCalendar,
}: NativeCalendarProps) {
  const first = initialSelectedDate || dateObject?.date;
  const [date, setDate] = useState(() => (first ? readLocal(first) : new Date()));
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

import { useState } from 'react';
import { CalendarSelectionType, DateFormat } from '#/constants';
import type { DateInput } from '#/types/common';
import { parseDay } from '#/utils/dates/parse-date';
import { useDayJS } from './use-dayjs';
import { useToday } from './use-today';

type SelectionType = (typeof CalendarSelectionType)[keyof typeof CalendarSelectionType];

/** The props of one day in a calendar view. */
export type Marking = Readonly<Record<string, string | boolean>>;
export type Markings = Readonly<Record<string, Marking>>;

export interface DateRecord {
  start?: DateInput;
  end?: DateInput;
  date?: DateInput;
  period?: Markings;
}

interface CalendarProps {
  type?: SelectionType;
  dateObject?: DateRecord;
  initialSelectedDate?: string;
  /** Called when a new selection starts. */
  onResetDateRange?: () => void;
  onCloseCalendar?: () => void;
}

const oldestYear = 1951;
const key = DateFormat.GGGG_MM_DD;
const dayOf = (date: DateInput) => parseDay(date)?.format(key);
const chosen = { color: '#0073DA', textColor: '#FFFFFF' };

const markings = {
  today: {
    selected: true,
    marked: true,
    textColor: '#6C767F',
    selectedTextColor: '#344054',
    selectedColor: '#F2F8FD',
    dotColor: '#0073DA',
  },
  day: {
    selected: true,
    marked: false,
    textColor: '#6C767F',
    selectedTextColor: '#FFFFFF',
    selectedColor: '#0073DA',
  },
  onlyDay: { ...chosen, startingDay: true, endingDay: false },
  firstDay: { ...chosen, startingDay: true },
  innerDay: { color: '#E5F1FB', textColor: '#0073DA', startingDay: false },
  lastDay: { ...chosen, endingDay: true },
};

/** Selection of a day or of a period, with the months and years that can be shown. */
export function useCalendar(props: CalendarProps | SelectionType = {}) {
  const {
    type,
    dateObject,
    initialSelectedDate,
    onResetDateRange,
    onCloseCalendar,
  }: CalendarProps = typeof props === 'string' ? { type: props } : props;
  const { dayjs, calendarConst, calendarListKey } = useDayJS();
  const isSingle = type === CalendarSelectionType.SINGLE;
  const today = dayjs(useToday());
  const currentYear = today.year();

  const todayKey = today.format(key);
  const markDay = (date: string | undefined): Markings => {
    const day = dayOf(date);
    return { [todayKey]: markings.today, ...(day && { [day]: markings.day }) };
  };
  const markPeriod = (start: string, end: string): Markings => {
    const days: Record<string, Marking> = {};
    for (let day = dayjs(start); day.format(key) < end; day = day.add(1, 'day')) {
      days[day.format(key)] = day.format(key) === start ? markings.firstDay : markings.innerDay;
    }
    return { ...days, [end]: markings.lastDay };
  };

  const [lists, setLists] = useState({ month: false, year: false });
  const [ownSelection, setOwnSelection] = useState({
    start: '',
    end: '',
    period: isSingle ? markDay(initialSelectedDate) : {},
  });

  // A string, since a caller may create new date objects on each render.
  const callersStart = dayOf(dateObject?.start);
  const [page, setPage] = useState({ month: today.month(), yearIndex: 0, of: '' });
  // A new date of the caller opens the calendar at its month.
  if (isSingle && callersStart && page.of !== callersStart) {
    const day = dayjs(callersStart);
    const yearIndex = Math.max(0, currentYear - day.year());
    setPage({ month: day.month(), yearIndex, of: callersStart });
  }

  const isCurrentYear = page.yearIndex === 0;
  const years = Array.from(
    { length: currentYear - oldestYear + 1 },
    (_, index) => currentYear - index,
  );
  const months = calendarConst.monthNames.slice(0, isCurrentYear ? today.month() + 1 : undefined);

  const onSelectMonth = (month: number) => {
    setPage((shown) => ({ ...shown, month }));
    setLists((open) => ({ ...open, month: false }));
  };
  const onSelectYear = (yearIndex: number, keepsInPast = true) => {
    const lastMonth = yearIndex === 0 && keepsInPast ? today.month() : 11;
    setPage((shown) => ({ ...shown, yearIndex, month: Math.min(shown.month, lastMonth) }));
    setLists((open) => ({ ...open, year: false }));
  };

  const setDay = ({ dateString: day }: { dateString: string }) => {
    const held = ownSelection.start || initialSelectedDate;
    if (isSingle || !held) {
      const period = isSingle ? markDay(day) : { [day]: markings.onlyDay };
      setOwnSelection({ start: day, end: isSingle ? day : '', period });
      onResetDateRange?.();
      return;
    }
    const [start, end] = held > day ? [day, held] : [held, day];
    setOwnSelection({ start, end, period: markPeriod(start, end) });
  };

  const getCurrentValue = () => {
    const { start, end, period } = ownSelection;
    const isMoved = page.month !== today.month() || !isCurrentYear;
    const current =
      isSingle && isMoved
        ? today.year(currentYear - page.yearIndex).month(page.month)
        : dayjs(callersStart);
    return {
      current: current.format(key),
      start: start || callersStart || initialSelectedDate,
      end: end || dayOf(dateObject?.end) || initialSelectedDate,
      markedDates: [period, dateObject?.period].find(
        (marked) => marked && Object.keys(marked).length > 0,
      ),
    };
  };

  return {
    calendar: {
      calendarKey: calendarListKey,
      setDay,
      clearCalendar: () => {
        if (initialSelectedDate) {
          setDay({ dateString: initialSelectedDate });
          return;
        }
        setOwnSelection({ start: '', end: '', period: isSingle ? markDay(undefined) : {} });
        onResetDateRange?.();
      },
      getCurrentValue,
      minDate: isSingle ? undefined : '2001-01-01',
      maxDate: isSingle ? today.format(key) : '2030-12-31',
      disableArrowLeft: years[page.yearIndex] === oldestYear && page.month === 0,
      disableArrowRight: isCurrentYear && page.month >= today.month(),
      onMonthChange: ({ month, year }: { month: number; year: number }) => {
        if (month - 1 !== page.month) onSelectMonth(month - 1);
        if (currentYear - year !== page.yearIndex) onSelectYear(currentYear - year, false);
      },
      markingType: isSingle ? 'simple' : 'period',
      months,
      years,
      selectedMonth: page.month,
      /** Index in `years`: 0 is the current year. */
      selectedYear: page.yearIndex,
      showMonthCalendar: lists.month,
      showYearCalendar: lists.year,
      onSelectMonth,
      onSelectYear,
      onPressMonthDropDown: () => setLists((open) => ({ ...open, month: true })),
      onPressYearnDropDown: () => setLists((open) => ({ ...open, year: true })),
    },
    onCloseModal: () => {
      if (lists.month) setLists({ ...lists, month: false });
      else if (lists.year) setLists({ ...lists, year: false });
      else onCloseCalendar?.();
    },
    /** Formats a date. A missing one is today, an invalid one gives an empty string. */
    dateFormatter: (date?: DateInput, pattern = 'MMM D, YYYY') =>
      parseDay(date || today)?.format(pattern) ?? '',
  };
}

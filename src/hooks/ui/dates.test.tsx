import { act } from '@testing-library/react-native';
import { growthBook } from '#/api/remote-flags';
import { CalendarSelectionType, growthBookFeatureFlags as keys, MonthNames } from '#/constants';
import { setCurrentLanguageAction } from '#/state/global/actions';
import { renderHookInApp } from '#/testing/render';
import { useCalendar } from './use-calendar';
import { useDayJS } from './use-dayjs';

const months = Object.values(MonthNames);
const translation = Object.fromEntries(
  months.map((key, index) => [key, { en: `E${index}`, th: `T${index}` }]),
);
const texts = { global: { currentLanguage: 'en', translation } };

beforeEach(() => jest.useFakeTimers({ now: new Date(2024, 4, 15, 12) }));
afterEach(() => jest.useRealTimers());

test('dates are written in the language and the calendar of the user', () => {
  const { result, dispatch } = renderHookInApp(useDayJS, texts);
  const write = () => [
    result.current.dayjs().format('MMMM YYYY'),
    result.current.dayjs().format('LL'),
    result.current.dayjs().format('GGGG-MM-DD'),
  ];
  expect(write()).toEqual(['E4 2024', 'E4 15, 2024', '2024-05-15']);
  act(() => growthBook.setFeatures({ [keys.ENABLE_LUNAR_CALENDAR]: { defaultValue: true } }));
  expect(write()).toEqual(['E4 2024', 'E4 15, 2024', '2024-05-15']);
  act(() => dispatch(setCurrentLanguageAction({ languageCode: 'th' })));
  expect(write()).toEqual(['T4 2567', '15 T4 2567', '2024-05-15']);
  act(() => growthBook.setFeatures({}));
  expect(write()).toEqual(['T4 2024', '15 T4 2024', '2024-05-15']);
});

test('durations', () => {
  const { result } = renderHookInApp(useDayJS, texts);
  const { dayjs, getDiff, differenceBetweenCurrentAndNextDate, isBetween } = result.current;
  const now = dayjs();
  expect(getDiff(now, now.add(2, 'day').add(3, 'hour').add(4, 'minute'))).toEqual({
    days: 2,
    hours: 3,
    minutes: 4,
  });
  expect(getDiff(now, now.subtract(1, 'hour'))).toEqual({ days: 0, hours: 0, minutes: 0 });
  expect(differenceBetweenCurrentAndNextDate(now.add(36, 'hour'))).toBe(1);
  expect(isBetween('2024-05-15 12:00', '2024-05-16 00:00', 'YYYY-MM-DD HH:mm')).toBe(false);
});

test('a period ends on its last day, whichever end was tapped first', () => {
  const { result } = renderHookInApp(() => useCalendar(CalendarSelectionType.MULTIPLE), texts);
  const tap = (dateString: string) => act(() => result.current.calendar.setDay({ dateString }));
  tap('2024-04-03');
  tap('2024-04-01');
  const { start, end, markedDates = {} } = result.current.calendar.getCurrentValue();
  expect([start, end, ...Object.keys(markedDates)]).toEqual([
    '2024-04-01',
    '2024-04-03',
    '2024-04-01',
    '2024-04-02',
    '2024-04-03',
  ]);
});

test('the user can switch months in the calendar, but never into the future', () => {
  const dateObject = { start: '2022-11-20' };
  const { result } = renderHookInApp(
    () => useCalendar({ type: CalendarSelectionType.SINGLE, dateObject }),
    texts,
  );
  const shown = () => {
    const { selectedMonth, selectedYear, getCurrentValue } = result.current.calendar;
    return [selectedMonth, selectedYear, getCurrentValue().current];
  };
  expect(shown().slice(0, 2)).toEqual([10, 2]);
  act(() => result.current.calendar.onMonthChange({ month: 12, year: 2022 }));
  expect(shown()).toEqual([11, 2, '2022-12-15']);
  act(() => result.current.calendar.onSelectYear(0));
  expect(shown().slice(0, 2)).toEqual([4, 0]);
  expect(result.current.calendar.months).toHaveLength(5);
  expect(result.current.calendar.disableArrowRight).toBe(true);
});

test('the close button returns from a list to the days, and closes the calendar after that', () => {
  const onCloseCalendar = jest.fn();
  const { result } = renderHookInApp(() => useCalendar({ onCloseCalendar }), texts);
  act(() => result.current.calendar.onPressYearnDropDown());
  act(() => result.current.onCloseModal());
  expect(result.current.calendar.showYearCalendar).toBe(false);
  expect(onCloseCalendar).not.toHaveBeenCalled();
  act(() => result.current.onCloseModal());
  expect(onCloseCalendar).toHaveBeenCalledTimes(1);
});

test('dates may be new objects on each render, and may be missing', () => {
  const { result } = renderHookInApp(
    () => useCalendar({ dateObject: { start: new Date(2024, 1, 3), end: new Date(2024, 1, 5) } }),
    texts,
  );
  expect(result.current.calendar.getCurrentValue()).toMatchObject({
    start: '2024-02-03',
    end: '2024-02-05',
  });
  const write = (date?: string | null) => result.current.dateFormatter(date, 'YYYY-MM-DD');
  expect([write(''), write(null), write(), write('2024-02-03T00:00:00Z'), write('soon')]).toEqual([
    '2024-05-15',
    '2024-05-15',
    '2024-05-15',
    '2024-02-03',
    '',
  ]);
});

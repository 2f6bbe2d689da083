import type { ComponentProps } from 'react';
import type { FieldValues } from 'react-hook-form';
import { useToday } from '#/hooks/ui/use-today';
import dayjs from '#/utils/dates/dayjs';
import { ControlledDatePicker, DatePicker } from './DatePicker';

const firstBirthDay = new Date(1900, 0, 1);
/** From here most owners have a short way: up or down to their year, then to and fro to their month. */
const getUsualBirthDay = (today: number) => dayjs(today).subtract(40, 'year').month(6).toDate();

type BirthDatePickerProps<Values extends FieldValues> = Omit<
  ComponentProps<typeof ControlledDatePicker<Values>>,
  'type' | 'earliest' | 'latest' | 'opensAt' | 'fsClass'
>;

/** Asks in a form for a date of birth: first for the year, which is long ago. */
export function BirthDatePicker<Values extends FieldValues>(props: BirthDatePickerProps<Values>) {
  const today = useToday();
  return (
    <ControlledDatePicker
      {...props}
      type={DatePicker.Types.SINGLE}
      earliest={firstBirthDay}
      latest={new Date(today)}
      opensAt={getUsualBirthDay(today)}
      fsClass="fs-mask"
    />
  );
}

import type { ComponentProps } from 'react';
import type { FieldValues } from 'react-hook-form';
import { useToday } from '#/hooks/ui/use-today';
import dayjs from '#/utils/dates/dayjs';
import { ControlledDatePicker, DatePicker } from './DatePicker';

const firstBirthDay = new Date(1900, 0, 1);
/** Most owners are near this age, so they have only a few years and months to scroll. */
const getUsualBirthDay = (today: number) => dayjs(today).subtract(40, 'year').month(6).toDate();

type BirthDatePickerProps<Values extends FieldValues> = Omit<
  ComponentProps<typeof ControlledDatePicker<Values>>,
  'type' | 'earliest' | 'latest' | 'opensAt' | 'fsClass'
>;

/** Date of birth as a field of a form. The year is chosen first, since it is long ago. */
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

import type { ComponentProps } from 'react';
import type { FieldValues } from 'react-hook-form';
import { ControlledDatePicker, DatePicker } from './DatePicker';

const firstBirthDay = new Date(1900, 0, 1);

type BirthDatePickerProps<Values extends FieldValues> = Omit<
  ComponentProps<typeof ControlledDatePicker<Values>>,
  'type' | 'earliest' | 'fsClass'
>;

/** Date of birth as a field of a form. */
export function BirthDatePicker<Values extends FieldValues>(props: BirthDatePickerProps<Values>) {
  return (
    <ControlledDatePicker
      {...props}
      type={DatePicker.Types.SINGLE}
      earliest={firstBirthDay}
      fsClass="fs-mask"
    />
  );
}

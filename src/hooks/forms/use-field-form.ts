import { type FieldValues, type UseFormProps, useForm } from 'react-hook-form';

/**
 * A form as all of this app are: a field is checked when the user leaves it for the first time, and
 * from then on with each change.
 */
export const useFieldForm = <Values extends FieldValues>(
  options: Omit<UseFormProps<Values>, 'mode' | 'reValidateMode'>,
) => useForm<Values>({ ...options, mode: 'onTouched' });

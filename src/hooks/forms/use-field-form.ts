import { type FieldValues, type UseFormProps, useForm } from 'react-hook-form';

/**
 * A form as all of this app are: a field is checked when the user leaves it for the first time, and
 * from then on with each change.
 */
export function useFieldForm<Values extends FieldValues>(
  options: Omit<UseFormProps<Values>, 'mode' | 'reValidateMode'>,
) {
  'use no memo';
  // The library changes one and the same object. Whoever keeps what was made of it needs another
  // one each time, or goes on with the state and the values of the first render.
  return { ...useForm<Values>({ ...options, mode: 'onTouched' }) };
}

import { type FieldValues, type UseFormProps, useForm } from 'react-hook-form';

/**
 * `useForm` with the app's settings: a field is validated when the user first leaves it, and from
 * then on at each change.
 */
export function useFieldForm<Values extends FieldValues>(
  options: Omit<UseFormProps<Values>, 'mode' | 'reValidateMode'>,
) {
  'use no memo';
  // React Hook Form mutates a single object. Memoized code needs a new one each time, or it would
  // keep the state and the values of the first render.
  return { ...useForm<Values>({ ...options, mode: 'onTouched' }) };
}

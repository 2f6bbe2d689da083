import { type FieldValues, type UseFormProps, useForm } from 'react-hook-form';

/**
 * `useForm` with the app's settings: unless `mode` says otherwise, a field is validated at each
 * change, and one that the user has left empty is only wrong once the form is submitted.
 */
export function useFieldForm<Values extends FieldValues>(
  options: Omit<UseFormProps<Values>, 'reValidateMode'>,
) {
  'use no memo';
  // React Hook Form mutates a single object. Memoized code needs a new one each time, or it would
  // keep the state and the values of the first render.
  return { ...useForm<Values>({ mode: 'onChange', ...options }) };
}

import { useState } from 'react';
import type { FieldValues, Path, UseFormReturn } from 'react-hook-form';
import { useTranslate } from '#/i18n/use-translate';
import { useSubmission } from './use-submission';

/**
 * The result of submitting a form: undefined if it was accepted, or if a pop-up explains the error.
 * `refusal` is about the user's input; "noResponse" means that the server hasn't judged it.
 */
export type FormEnd = { refusal: string } | 'noResponse' | undefined;

interface Options<Values extends FieldValues> {
  form: Pick<UseFormReturn<Values>, 'handleSubmit' | 'setError'>;
  /** Fields that show the rejection. */
  fields: readonly Path<Values>[];
  send: (values: Values) => Promise<FormEnd>;
  /** True to focus the field after a rejection. */
  shouldFocus?: boolean;
}

/**
 * Submits a form, once at a time. Invalid input is shown at the fields, other errors at the button.
 */
export function useFormSubmission<Values extends FieldValues>({
  form: { handleSubmit, setError },
  fields,
  send,
  shouldFocus = false,
}: Options<Values>) {
  const { translateTo } = useTranslate();
  const [isFailed, setFailed] = useState(false);

  const submission = useSubmission(
    handleSubmit(async (values) => {
      setFailed(false);
      const end = await send(values);
      setFailed(end === 'noResponse');
      if (typeof end !== 'object') return;
      for (const field of fields) {
        setError(field, { type: 'custom', message: end.refusal }, { shouldFocus });
      }
    }),
  );
  return {
    ...submission,
    failure: isFailed ? translateTo('authenticate.something_went_wrong') : undefined,
  };
}

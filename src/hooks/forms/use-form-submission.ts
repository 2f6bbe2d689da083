import { useState } from 'react';
import type { FieldValues, Path, UseFormReturn } from 'react-hook-form';
import { useTranslate } from '#/i18n/use-translate';
import { useSubmission } from './use-submission';

/**
 * How the sending of a form has ended: without a word when it was taken, or when a pop-up says more.
 * Only a refusal speaks of what the user typed; "unanswered" means that nobody has judged it.
 */
export type FormEnd = { refusal: string } | 'noResponse' | undefined;

interface Options<Values extends FieldValues> {
  form: Pick<UseFormReturn<Values>, 'handleSubmit' | 'setError'>;
  /** Fields by which a refusal stands. */
  fields: readonly Path<Values>[];
  send: (values: Values) => Promise<FormEnd>;
}

/** Sends a form, once at a time. What is wrong stands by the fields, a failure by the button. */
export function useFormSubmission<Values extends FieldValues>({
  form: { handleSubmit, setError },
  fields,
  send,
}: Options<Values>) {
  const { translateTo } = useTranslate();
  const [isFailed, setFailed] = useState(false);

  const submission = useSubmission(
    handleSubmit(async (values) => {
      setFailed(false);
      const end = await send(values);
      setFailed(end === 'noResponse');
      if (typeof end !== 'object') return;
      for (const field of fields) setError(field, { type: 'custom', message: end.refusal });
    }),
  );
  return {
    ...submission,
    failure: isFailed ? translateTo('authenticate.something_went_wrong') : undefined,
  };
}

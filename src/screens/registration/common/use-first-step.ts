import type { FieldValues, Path, UseFormReturn } from 'react-hook-form';
import { useFormSubmission } from '#/hooks/forms/use-form-submission';
import { useTranslate } from '#/i18n/use-translate';
import { isPrivacyPolicyMissing } from '../default/PrivacyPolicyCheckBox';
import type { Identification, Registration, StoreAndPhone, StoreIdentity } from '../registration';
import { takenCodes } from '../taken-codes';
import { useStoreOwnerQuestion } from './StoreOwnerCheckBox';

/** Refuses a form with a field that neither of the two records has: it would never be sent. */
type SentFields<Values> = Record<
  Exclude<keyof Values, keyof StoreAndPhone | keyof StoreIdentity>,
  never
>;

interface Options<Values extends FieldValues> {
  registration: Registration;
  form: UseFormReturn<Values>;
  identify: (values: Values) => Identification;
  /**
   * What is wrong by the code of the refusal. A field without words is only marked. Whoever has an
   * account already has made no mistake: `taken` says so.
   */
  describeRefusal: (errorCode: string, taken?: string) => Partial<Record<Path<Values>, string>>;
}

/** What the button below the numbers of a first step does. One press shows all that is missing. */
export function useFirstStep<Values extends FieldValues & SentFields<Values>>({
  registration,
  form,
  identify,
  describeRefusal,
}: Options<Values>) {
  const { Translate } = useTranslate();
  const { states } = registration;
  const isPolicyMissing = isPrivacyPolicyMissing(registration);
  const isOwnerMissing = useStoreOwnerQuestion(registration) && !states.state.isStoreOwnerConfirmed;
  const isConfirmed = !isPolicyMissing && !isOwnerMissing;

  const { submit, ...progress } = useFormSubmission({
    form,
    fields: [],
    async send(values) {
      const errorCode = isConfirmed ? await identify(values) : undefined;
      if (!errorCode) return undefined;
      const messages = describeRefusal(
        errorCode,
        takenCodes.includes(errorCode)
          ? Translate.Registration_already_existing_user_errorMessage
          : undefined,
      );
      for (const name of Object.keys(messages) as Path<Values>[]) {
        form.setError(name, { type: 'custom', message: messages[name] });
      }
      return undefined;
    },
  });
  return {
    ...progress,
    isReady: form.formState.isValid && isConfirmed,
    onPress() {
      states.update({ privacyNoticeError: isPolicyMissing, storeOwnerError: isOwnerMissing });
      void submit();
    },
  };
}

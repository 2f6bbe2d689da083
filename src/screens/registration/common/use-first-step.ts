import type { FieldValues, Path, UseFormReturn } from 'react-hook-form';
import { accountExistsCodes } from '#/constants';
import { useFormSubmission } from '#/hooks/forms/use-form-submission';
import { useTranslate } from '#/i18n/use-translate';
import { isPrivacyPolicyMissing } from '../default/PrivacyPolicyCheckBox';
import type {
  IdentificationResult,
  Registration,
  StoreAndPhone,
  StoreIdentity,
} from '../registration';
import { useStoreOwnerQuestion } from './StoreOwnerCheckBox';

/**
 * Causes a type error for a form with a field that neither of the two records has, because it would
 * never be sent.
 */
type SentFields<Values> = Record<
  Exclude<keyof Values, keyof StoreAndPhone | keyof StoreIdentity>,
  never
>;

interface Options<Values extends FieldValues> {
  registration: Registration;
  form: UseFormReturn<Values>;
  identify: (values: Values) => IdentificationResult;
  /**
   * Returns the messages for an error code by field. An empty message only marks the field.
   * `accountExistsMessage` is set for users who already have an account, whose input isn't wrong.
   */
  getErrorMessages: (
    errorCode: string,
    accountExistsMessage?: string,
  ) => Partial<Record<Path<Values>, string>>;
}

/**
 * Returns the handler of the button below the numbers of a first step. One press shows all that is
 * missing.
 */
export function useFirstStep<Values extends FieldValues & SentFields<Values>>({
  registration,
  form,
  identify,
  getErrorMessages,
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
      const messages = getErrorMessages(
        errorCode,
        accountExistsCodes.includes(errorCode)
          ? Translate.Registration_already_existing_user_errorMessage
          : undefined,
      );
      for (const name of Object.keys(messages) as Path<Values>[]) {
        const message = messages[name];
        form.setError(name, { type: 'custom', message }, { shouldFocus: Boolean(message) });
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

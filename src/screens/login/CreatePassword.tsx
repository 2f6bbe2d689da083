import { useTranslate } from '#/i18n/use-translate';
import { PasswordForm, type PasswordFormProps, refusals } from './PasswordForm';

interface Props extends Pick<PasswordFormProps, 'userId'> {
  onCreatePassword: PasswordFormProps['onSubmit'];
  /** Without one the button says that the account is made. */
  nextBtnText?: string;
}

/** The first password of an account, new or moved. */
export function CreatePassword({ nextBtnText, userId, onCreatePassword }: Props) {
  const { Translate } = useTranslate();

  /** Other refusals are about the account: nothing is wrong with the password. */
  const submit: Props['onCreatePassword'] = async (values) => {
    const code = await onCreatePassword(values);
    return code === undefined || code in refusals ? code : '';
  };

  return (
    <PasswordForm
      userId={userId}
      onSubmit={submit}
      submitBtnTitle={nextBtnText ?? Translate.Authentication_complete_label}
      labels={{
        password: Translate.Authentication_password_label,
        passwordPlaceholder: Translate.Authentication_reset_enter_password,
        confirmPassword: Translate.Authentication_registration_confirm_password_label,
        confirmPasswordPlaceholder: Translate.Authentication_enter_confirm_password_label,
      }}
    />
  );
}

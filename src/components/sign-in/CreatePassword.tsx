import { useTranslate } from '#/i18n/use-translate';
import { PasswordForm, type PasswordFormProps, passwordErrors, shownInPopup } from './PasswordForm';

interface Props extends Pick<PasswordFormProps, 'userId'> {
  onCreatePassword: PasswordFormProps['onSubmit'];
  /** Label of the button. By default it says that the account is created. */
  nextBtnText?: string;
}

/** Form for the first password of a new or migrated account. */
export function CreatePassword({ nextBtnText, userId, onCreatePassword }: Props) {
  const { Translate } = useTranslate();

  /** Only passes on errors about the password. All others are about the account. */
  const submit: Props['onCreatePassword'] = async (values) => {
    const code = await onCreatePassword(values);
    const isPassedOn = code === undefined || code === shownInPopup || code in passwordErrors;
    return isPassedOn ? code : '';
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

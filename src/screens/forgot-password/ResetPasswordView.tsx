import { AppImagesId, PasswordUpdatedSuccess as successKeys } from '#/constants';
import { useAppImage } from '#/hooks/app/use-app-image';
import { useNewPassword } from '#/hooks/login/use-forgot-password';
import { useTranslate } from '#/i18n/use-translate';
import { PasswordForm } from '../login/PasswordForm';
import { useOpenLogin } from '../login/use-open-login';
import { PasswordUpdatedSuccess } from './PasswordUpdatedSuccess';
import { RecoveryFrame } from './RecoveryFrame';

export function ResetPasswordView() {
  const { Translate, translateTo } = useTranslate();
  const { getAppImagesById } = useAppImage();
  const { userId, isUpdated, onResetPasswordSubmit, handleBackClick } = useNewPassword();
  const redirectToLogin = useOpenLogin();
  return (
    <RecoveryFrame title={Translate.Authentication_enter_new_password} onBack={handleBackClick}>
      <PasswordForm
        submitBtnTitle={Translate.Create_new_password_btn_label}
        userId={userId}
        onSubmit={onResetPasswordSubmit}
      />
      <PasswordUpdatedSuccess
        visible={isUpdated}
        title={translateTo(successKeys.password_updated_label_modal)}
        imgSourceUrl={getAppImagesById(AppImagesId.ChangePasswordImage)}
        btnTitle={translateTo(successKeys.go_to_login_btn)}
        redirectToLogin={redirectToLogin}
        onCloseModal={redirectToLogin}
      />
    </RecoveryFrame>
  );
}

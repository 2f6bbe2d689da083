import { PasswordForm } from '#/components/sign-in/PasswordForm';
import {
  AppImagesId,
  growthBookFeatureFlags,
  PasswordUpdatedSuccess as successKeys,
} from '#/constants';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useAppImage } from '#/hooks/app/use-app-image';
import { useNewPassword } from '#/hooks/login/use-forgot-password';
import { useOpenLogin } from '#/hooks/login/use-open-login';
import { useTranslate } from '#/i18n/use-translate';
import { PasswordUpdatedSuccess } from './PasswordUpdatedSuccess';
import { RecoveryFrame } from './RecoveryFrame';

export function ResetPasswordView() {
  const { Translate, translateTo } = useTranslate();
  const { getAppImagesById } = useAppImage();
  const { isOn } = useGBFeatureFlagHook();
  const isNew = isOn(growthBookFeatureFlags.ENABLE_NEW_FORGOT_PASSWORD_UI);
  const { userId, isUpdated, onResetPasswordSubmit, handleBackClick } = useNewPassword();
  const redirectToLogin = useOpenLogin();
  return (
    <RecoveryFrame title={Translate.Authentication_enter_new_password} onBack={handleBackClick}>
      <PasswordForm
        submitBtnTitle={
          isNew ? Translate.Authentication_complete : Translate.Create_new_password_btn_label
        }
        hasArrow={!isNew}
        alwaysListsRules
        labels={
          isNew
            ? {
                password: Translate.Authentication_password_label,
                passwordPlaceholder: Translate.Authentication_reset_enter_password,
                confirmPassword: Translate.Authentication_confirm_password_label,
                confirmPasswordPlaceholder: Translate.Authentication_enter_confirm_password,
              }
            : undefined
        }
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

import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useTranslate } from '#/i18n/use-translate';
import { MexicoLoginView } from './MexicoLoginView';
import { PhoneLogin } from './PhoneLogin';
import { TroubleLogin } from './TroubleLogin';

export function LoginView() {
  const { isMexico, showNewLoginLayout } = useLocalFeatureFlag();
  if (isMexico) return <MexicoLoginView />;
  return showNewLoginLayout ? <ChileLoginView /> : <DefaultLoginView />;
}

function DefaultLoginView() {
  const { Translate } = useTranslate();
  return (
    <PhoneLogin
      phonePlaceholder={Translate.MobileVerify_placeHolder}
      wrongCredentials={Translate.Authentication_number_password_incorrect_error}
      isShowErrorIcon
    />
  );
}

function ChileLoginView() {
  const { Translate } = useTranslate();
  const { dontClearPasswordField, phoneNumberInstructionEnabled } = useLocalFeatureFlag();
  return (
    <PhoneLogin
      phonePlaceholder={Translate.ChileLoginView_enter_phone_number_placeholder}
      phoneInstructions={
        phoneNumberInstructionEnabled && Translate.Authentication_phone_number_instructions_title
      }
      wrongCredentials={Translate.Authentication_number_password_wrong_error}
      emptiesPassword={!dontClearPasswordField}
      getRememberMe={(text) => text !== ''}
      forgetsWithoutPhone
      hidesEyeIfEmpty
    >
      <TroubleLogin />
    </PhoneLogin>
  );
}

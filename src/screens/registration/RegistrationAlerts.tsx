import { AlertPopup } from '#/components/sign-in/AlertPopup';
import { accountExistsCodes } from '#/constants';
import { useOpenLogin } from '#/hooks/login/use-open-login';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import type { RegistrationStates } from './registration-state';

interface Props {
  states: RegistrationStates;
}

/**
 * The pop-ups of a registration: its errors, and what the call centre or the maker will do for the
 * owner.
 */
export function RegistrationAlerts({ states: { state, update } }: Props) {
  const { Translate, translateTo } = useTranslate();
  const { ResetToInitial } = useNavigate();
  const openLogin = useOpenLogin();
  const { errorCode, errorTitle, errorDescription } = state.errorObj;
  const welcome = () => ResetToInitial(views.welcome);

  return (
    <>
      <AlertPopup
        visible={state.showCodeFailure}
        title={errorTitle}
        text={errorDescription}
        buttonTitle={Translate.No_Internet_Try_Again}
        secondButton={
          accountExistsCodes.includes(errorCode)
            ? { title: Translate.RegistrationView_header_login_button, onPress: openLogin }
            : undefined
        }
        onClose={() => update({ showCodeFailure: false })}
        testID="registration_failure"
      />
      <AlertPopup
        visible={state.isCallCenterSuccess}
        iconName="call-outline"
        title={Translate.RegistrationView_call_centre_title}
        text={Translate.RegistrationView_call_centre_text}
        buttonTitle={translateTo('jira_validation_btn_text')}
        onClose={() => update({ isCallCenterSuccess: false })}
        testID="registration_call_centre"
      />
      <AlertPopup
        visible={state.showConfirmationPopUp}
        iconName="time-outline"
        title={translateTo('jira_validation_title')}
        text={translateTo('jira_validation_subtitle')}
        buttonTitle={translateTo('jira_validation_btn_text')}
        onClose={welcome}
        testID="registration_enrolment"
      />
    </>
  );
}

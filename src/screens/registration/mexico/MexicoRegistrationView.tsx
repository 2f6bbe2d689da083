import { CreatePassword } from '#/components/sign-in/CreatePassword';
import { describeEmailCode, describePhoneCode } from '#/components/sign-in/codes/code-texts';
import { OTPVerifyModal } from '#/components/sign-in/codes/OTPVerifyModal';
import { OtpVerificationFromTypes } from '#/constants';
import { useTranslate } from '#/i18n/use-translate';
import { RegistrationAlerts } from '../RegistrationAlerts';
import { MexicoCustomerIdStep } from './MexicoCustomerIdStep';
import { MexicoFrame } from './MexicoFrame';
import { MexicoSignInOptionStep } from './MexicoSignInOptionStep';
import { MexicoStoreAddressModal } from './MexicoStoreAddressModal';
import { MexicoUserInfoStep } from './MexicoUserInfoStep';
import { MexicoRegistrationStep } from './mexico-data';
import { type MexicoFlow, useMexicoRegistration } from './use-mexico-registration';

interface FlowProps {
  flow: MexicoFlow;
}

/** The registration in Mexico, from the sign-in method to the password. */
export function MexicoRegistrationView() {
  const flow = useMexicoRegistration();
  const { data, popup, closePopup, confirmStore } = flow;
  return (
    <>
      <Step flow={flow} />
      {data.store && (
        <MexicoStoreAddressModal
          isVisible={popup === 'store'}
          store={data.store}
          onClose={closePopup}
          onConfirm={confirmStore}
        />
      )}
      <CodeStep flow={flow} />
      <RegistrationAlerts states={flow.states} />
    </>
  );
}

function Step({ flow }: FlowProps) {
  const { data, states, goBack } = flow;
  switch (flow.step) {
    case MexicoRegistrationStep.WELCOME:
      return (
        <MexicoSignInOptionStep
          signInOption={data.signInOption}
          onNextStep={flow.chooseSignIn}
          onBack={goBack}
        />
      );
    case MexicoRegistrationStep.CUSTOMER_ID:
      return (
        <MexicoCustomerIdStep
          data={data}
          validateCustomer={flow.validateCustomer}
          onBack={goBack}
        />
      );
    case MexicoRegistrationStep.USER_INFO:
      return (
        <MexicoUserInfoStep
          data={data}
          states={states}
          saveUserInfo={flow.saveUserInfo}
          onBack={goBack}
        />
      );
    case MexicoRegistrationStep.CHOOSE_PASSWORD:
      return <MexicoChoosePasswordStep flow={flow} />;
  }
}

function MexicoChoosePasswordStep({ flow: { goBack, userId, createWithPassword } }: FlowProps) {
  const { Translate } = useTranslate();
  return (
    <MexicoFrame
      step={MexicoRegistrationStep.CHOOSE_PASSWORD}
      subTitle={Translate.MexicoRegistrationView_choose_password_header_subtitle}
      onBack={goBack}
    >
      <CreatePassword userId={userId} onCreatePassword={createWithPassword} />
    </MexicoFrame>
  );
}

/** Verifies the phone number or the e-mail address with a code. */
function CodeStep({ flow }: FlowProps) {
  const { Translate } = useTranslate();
  const { codeTarget, isVerifyingEmail, popup, closePopup } = flow;
  const texts = isVerifyingEmail
    ? {
        headerLabel: Translate.Authentication_email_verify_request_label,
        description: describeEmailCode(Translate, codeTarget),
        triggerFrom: OtpVerificationFromTypes.RegistrationVerifyEmail,
      }
    : {
        headerLabel: Translate.Authentication_Verify_phone_number_heading,
        description: describePhoneCode(Translate, codeTarget),
        triggerFrom: OtpVerificationFromTypes.RegistrationVerifyMobile,
      };
  return (
    <OTPVerifyModal
      {...texts}
      check={flow.codeCheck}
      startVerificationFlow={popup === 'code'}
      showLockedErrorModalView={popup === 'locked'}
      onCloseModal={closePopup}
      setRedirectedScreen={closePopup}
      onVerified={() => void flow.finishOtpCheck()}
    />
  );
}

import { useRef, useState } from 'react';
import { environment } from '#/api/environment';
import {
  LoginType,
  OTPFlowType,
  OtpTypes,
  responseStatus,
  SignInOption,
  ToastType,
} from '#/constants';
import { useFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import type { FormEnd } from '#/hooks/forms/use-form-submission';
import { useCodeChecks } from '#/hooks/login/code-checks';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { isClosedByUser } from '#/hooks/session/identity';
import { useSessionApi } from '#/hooks/session/session-api';
import { useToast } from '#/hooks/ui/use-toast';
import { useTranslate } from '#/i18n/use-translate';
import { withLoader } from '#/state/global/with-loader';
import { selectIsLoading } from '#/state/selectors';
import {
  getStoreDetailAction,
  verifyMobileProfileAction,
  verifyStoreAction,
} from '#/state/user/verification';
import { getAPIErrorMessages } from '#/utils/api-responses';
import { startStopwatch } from '#/utils/stopwatch';
import { useRegistrationStates } from '../registration-state';
import { getRegistrationRules } from '../site-rules';
import { useAccountCreation } from '../use-account-creation';
import { useCommonRegistration } from '../use-common-registration';
import { useFailurePopup } from '../use-failure-popup';
import {
  describeProfile,
  emptyData,
  getNewUserId,
  type MexicoRegistrationData,
  MexicoRegistrationStep,
  type MexicoStep,
  type SignInChoice,
  type UserInfo,
} from './mexico-data';
import { useGoogleRegistration } from './use-google-registration';

const { WELCOME, CUSTOMER_ID, USER_INFO, CHOOSE_PASSWORD } = MexicoRegistrationStep;
const {
  ERP_CUSTOMER_PROFILE_NOT_EXIST_PHONE_114,
  INCORRECT_CODE_MORE_THAN_3_ATTEMPTS_110: locked,
  LOCKED_OTP_VERIFICATION,
  PHONE_NO_ALREADY_REGISTERED_104: contactTaken,
  PHONE_NUMBER_NOT_FOUND,
  CUSTOMER_NOT_EXIST_113: storeUnknown,
  USER_ALREADY_REGISTERED_103: accountExists,
} = responseStatus;

/** Milliseconds for which a code that was sent serves for further tries. It can be used for longer. */
const codeReuseMs = 5 * 60_000;

export type CustomerValues = Pick<MexicoRegistrationData, 'customerId' | 'phone' | 'email'>;

/** What is wrong with the numbers of a customer, and which of the two it is about. */
export type CustomerRefusal = { isContact: boolean; message: string } | 'noResponse' | undefined;

/** Refusals of the phone number or the e-mail address; the others are about the store. */
const contactCodes: readonly string[] = [
  contactTaken,
  ERP_CUSTOMER_PROFILE_NOT_EXIST_PHONE_114,
  PHONE_NUMBER_NOT_FOUND,
];

/** How somebody in Mexico gets an account: by phone, by e-mail, or with the one that they have at Google. */
export function useMexicoRegistration() {
  const api = useSessionApi();
  const { GoBack } = useNavigate();
  const { showToast } = useToast();
  const { Translate, translateTo } = useTranslate();
  const { Config_MobileSuffix: suffix = '' } = useFeatureFlagHook();
  const states = useRegistrationStates(getRegistrationRules(environment.API_SITE_ID));
  const showFailure = useFailurePopup(states);
  const { makeTermsAcceptedArray } = useCommonRegistration();
  const google = useGoogleRegistration();
  const { createTargetCheck } = useCodeChecks();

  const [step, setStep] = useState<MexicoStep>(WELCOME);
  const [data, setData] = useState(emptyData);
  const [popup, setPopup] = useState<'store' | 'code' | 'locked'>();
  const { signInOption, phone, email } = data;
  const userId = getNewUserId(data, suffix);
  /** The code that is on its way to somebody whose store couldn't be looked up yet. */
  const sentCode = useRef<{ customer: string; getAge: () => number }>(undefined);
  const createAccount = useAccountCreation({
    showFailure,
    // Nobody looks at the papers of a store here.
    confirmEnrolment: () => {},
    loginTypeSelected: signInOption === SignInOption.EMAIL ? LoginType.Email : LoginType.Phone,
  });

  const open = (next: MexicoStep) => {
    setPopup(undefined);
    setStep(next);
  };

  const describeRefusal = async (code: string): Promise<CustomerRefusal> => {
    if (!code) return 'noResponse';
    if (code === locked) {
      setPopup('locked');
      return undefined;
    }
    const isOtherAddress = code === contactTaken && signInOption === SignInOption.EMAIL;
    const { errorTitle } = await getAPIErrorMessages(code);
    return {
      isContact: contactCodes.includes(code),
      message: translateTo(isOtherAddress ? 'changeEmail.taken' : errorTitle),
    };
  };

  /** Gives the code of a refusal. Too many codes lock somebody out, so a further try sends no other one. */
  const sendCode = async (profile: ReturnType<typeof describeProfile>) => {
    const customer = JSON.stringify(profile);
    const sent = sentCode.current;
    if (sent?.customer === customer && sent.getAge() < codeReuseMs) return undefined;
    const { success, errorCode } = await api.dispatchApi(verifyMobileProfileAction, profile);
    if (!success) return errorCode;
    sentCode.current = { customer, getAge: startStopwatch() };
    return undefined;
  };

  const findByGoogle = async (next: MexicoRegistrationData): Promise<CustomerRefusal> => {
    const request = { storeId: next.customerId };
    const { data: store, errorCode } = await api.dispatchApi(verifyStoreAction, request);
    if (!store) return describeRefusal(errorCode);
    try {
      setData({ ...next, ...(await google.askGoogle()), store });
      setPopup('store');
    } catch (error) {
      if (isClosedByUser(error)) return undefined;
      open(WELCOME);
      showToast({
        type: ToastType.ERROR,
        customProps: {
          title: Translate.MexicoRegistrationView_google_registration_failed_title,
          message: Translate.MexicoRegistrationView_google_registration_failed_message,
        },
      });
    }
    return undefined;
  };

  /** The user is known and their phone is proved. */
  const goOn = async (next: MexicoRegistrationData): Promise<void> => {
    if (signInOption !== SignInOption.GOOGLE) {
      open(CHOOSE_PASSWORD);
      return;
    }
    const consents = makeTermsAcceptedArray(states.state);
    const failure = await google.finish(next, consents, () =>
      setData((current) => ({ ...current, createdUser: next.email })),
    );
    if (failure !== undefined) await showFailure(failure);
  };

  /** An e-mail address is proved before anything is known of the phone. */
  const isAddressChecked = step === CUSTOMER_ID && signInOption === SignInOption.EMAIL;
  const codeTarget = isAddressChecked ? email : phone;
  const createCheck = (otpId: string) =>
    createTargetCheck({
      userId,
      mobile: phone,
      otpType: isAddressChecked ? OtpTypes.EMAIL : OtpTypes.PHONE,
      otpId,
      otpFlowType: OTPFlowType.Registration,
    });

  /** Sends a code to a phone that was typed after the sign-in name was proved. */
  const provePhone = async (next: MexicoRegistrationData): Promise<FormEnd> => {
    if (signInOption === SignInOption.GOOGLE) {
      const request = describeProfile(next, suffix);
      const { success, errorCode } = await api.dispatchApi(verifyMobileProfileAction, request);
      if (success) setPopup('code');
      else if (errorCode === locked) setPopup('locked');
      // It may be the address at Google that has an account, and not the phone.
      else await showFailure(errorCode === contactTaken ? accountExists : errorCode);
      return undefined;
    }
    const answer = await createCheck(next.phone).send();
    if (answer === undefined) return 'noResponse';
    if (answer === false) return { refusal: translateTo('error.error_description_107') };
    setPopup(answer === LOCKED_OTP_VERIFICATION ? 'locked' : 'code');
    return undefined;
  };

  return {
    step,
    data,
    states,
    popup,
    closePopup: () => setPopup(undefined),
    userId,
    codeCheck: createCheck(codeTarget),
    codeTarget,
    isAddressChecked,

    chooseSignIn(choice: SignInChoice) {
      setData({ ...data, signInOption: choice });
      open(CUSTOMER_ID);
    },

    /** Finds the store and has a code sent; the store is shown before the code is asked for. */
    async validateCustomer(values: CustomerValues): Promise<CustomerRefusal> {
      const next = { ...data, ...values, provedPhone: '' };
      setData(next);
      if (signInOption === SignInOption.GOOGLE) return findByGoogle(next);
      const refusal = await sendCode(describeProfile(next, suffix));
      if (refusal !== undefined) return describeRefusal(refusal);
      const query = { storeId: next.customerId };
      const stores = await api.dispatch(
        withLoader(() => api.dispatchApi(getStoreDetailAction, query)),
      );
      if (!stores) return 'noResponse';
      const [store] = stores;
      if (!store) return describeRefusal(storeUnknown);
      sentCode.current = undefined;
      setData({ ...next, store });
      setPopup('store');
      return undefined;
    },

    confirmStore() {
      if (signInOption === SignInOption.GOOGLE) open(USER_INFO);
      else setPopup('code');
    },

    async finishOtpCheck(): Promise<void> {
      const next = isAddressChecked ? data : { ...data, provedPhone: phone };
      setData(next);
      if (step === CUSTOMER_ID) open(USER_INFO);
      else await goOn(next);
    },

    async saveUserInfo(info: UserInfo): Promise<FormEnd> {
      // What was proved to sign in with stays as it is.
      const proved = signInOption === SignInOption.PHONE ? { phone } : { email };
      const next = { ...data, ...info, ...proved };
      setData(next);
      const isProved = next.provedPhone === next.phone || next.createdUser === next.email;
      if (!isProved) return provePhone(next);
      await goOn(next);
      return undefined;
    },

    createWithPassword({ password }: { password: string }): Promise<string | undefined> {
      const { firstName, secondName, secondLastName, store, isEmailNotificationsChecked } = data;
      const account = {
        profile: {
          userId,
          firstName,
          lastName: secondName,
          secondLastName,
          email,
          mobilePhone: phone,
        },
        user:
          signInOption === SignInOption.EMAIL
            ? { email, mobile: '' }
            : { email: '', mobile: phone },
        termsAccepted: makeTermsAcceptedArray(states.state),
        consent: {
          pushNotification: false,
          emailNotification: isEmailNotificationsChecked,
          smsNotification: false,
          callNotification: false,
        },
        stores: store ? [store] : [],
      };
      return createAccount(account, password);
    },

    /** Goes one step back, where the user finds again what they had typed. */
    goBack(typed: Partial<MexicoRegistrationData> = {}) {
      // What is under way decides about the next step.
      if (selectIsLoading(api.getState())) return;
      if (step === WELCOME) {
        GoBack();
        return;
      }
      setData({ ...data, ...typed });
      open((step - 1) as MexicoStep);
    },
  };
}

export type MexicoFlow = ReturnType<typeof useMexicoRegistration>;

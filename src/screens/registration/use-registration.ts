import { useRef } from 'react';
import { environment } from '#/api/environment';
import {
  InstrumentationValues,
  multiStoreIdentification,
  OtpTypes,
  responseStatus,
} from '#/constants';
import { useFeatureFlagHook, useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import type { FormEnd } from '#/hooks/forms/use-form-submission';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { reportRegistration } from '#/hooks/session/monitors';
import { useSessionApi } from '#/hooks/session/session-api';
import { selectIsLoading } from '#/state/selectors';
import { emailToCallCenterAction } from '#/state/user/profile';
import { getStoreDetailAction, handleResendOtpAction } from '#/state/user/verification';
import type { Registration } from './registration';
import {
  noAcceptances,
  type RegistrationStates,
  useRegistrationStates,
} from './registration-state';
import { getRegistrationRules } from './site-rules';
import { getStepBefore, RegistrationSteps } from './steps';
import { useAccountCreation } from './use-account-creation';
import { useCommonRegistration } from './use-common-registration';
import { useDocuments } from './use-documents';
import { useFailurePopup } from './use-failure-popup';
import { useIdentification } from './use-identification';

/** Loads the stores of the identified customer, for the step that shows them. */
function useStoreLookUp({ state, update }: RegistrationStates) {
  const { dispatchApi } = useSessionApi();
  const { isDominicanRepublic: isCountryDO } = useLocalFeatureFlag();
  const lookUps = useRef(0);

  return async (): Promise<void> => {
    const { taxId, erpId, phoneNumber: mobile } = state;
    lookUps.current += 1;
    const lookUp = lookUps.current;
    update({ storeList: [] });
    if (!taxId && !erpId) return;
    const storeList = await dispatchApi(getStoreDetailAction, {
      ...(taxId ? { taxId } : { erpId }),
      mobile,
      type: multiStoreIdentification(environment.API_SITE_ID),
      isCountryDO,
    });
    if (storeList && lookUp === lookUps.current) update({ storeList });
  };
}

/**
 * The registration in all countries except Mexico: the state of its steps, and the handlers of
 * their buttons.
 */
export function useRegistration(): Registration {
  const rules = getRegistrationRules(environment.API_SITE_ID);
  const states = useRegistrationStates(rules);
  const { state, update } = states;
  const api = useSessionApi();
  const { GoBack } = useNavigate();
  const {
    Config_MobileSuffix = '',
    Registration_UserDetail_PrivacyPolicyAndPrivacyNotice: hasNoticeBox,
  } = useFeatureFlagHook();
  const hasNoticeToAccept = rules.registrationFlowWithCRNAndCustomerID || hasNoticeBox;
  const { makeTermsAcceptedArray } = useCommonRegistration();
  const showFailure = useFailurePopup(states);
  const identification = useIdentification({ rules, states, showFailure });
  const documents = useDocuments(states);
  const loadStores = useStoreLookUp(states);
  const createAccount = useAccountCreation({
    showFailure,
    confirmEnrolment: () => update({ showConfirmationPopUp: true }),
  });
  const userId = state.phoneNumber + Config_MobileSuffix;

  const showUserDetails = () => {
    update({ registrationStep: RegistrationSteps.UserDetailsStep });
    void loadStores();
  };

  return {
    rules,
    states,
    hasNoticeToAccept,
    ...identification,
    ...documents,

    async onEmailResendOTP({ email }): Promise<FormEnd> {
      reportRegistration({ RegisteredEmail: email });
      const request = { otpType: OtpTypes.EMAIL, otpId: email, userId };
      const response = await api.dispatchApi(handleResendOtpAction, request);
      const isSent = response === true;
      const isLocked = response === responseStatus.LOCKED_OTP_VERIFICATION;
      const { Success, UnableToSendCodeOnEmail } = InstrumentationValues;
      if (!isLocked)
        reportRegistration({ ValidateEmail: isSent ? Success : UnableToSendCodeOnEmail });
      update({
        userEmail: email,
        verifyRequestCodeVisible: isSent,
        showLockedErrorModal: isLocked,
      });
      if (isSent || isLocked) return undefined;
      const errorCode = response === false ? responseStatus.ERROR_IN_RECEIVE_OTP_BY_EMAIL_108 : '';
      const refusal = await showFailure(errorCode);
      return errorCode ? { refusal } : undefined;
    },

    async onErrorIncorretPhoneNumber({ taxId, phoneNumber: phone }) {
      const request = { taxId, phone };
      const { success, errorCode } = await api.dispatchApi(emailToCallCenterAction, request);
      update({ incorrectPhoneNumberCorrectVat: false, isCallCenterSuccess: success });
      if (!success) await showFailure(errorCode);
    },

    onPhoneVerificationComplete: showUserDetails,
    onEmailVerificationComplete() {
      // The user doesn't have to type a verified address again.
      update({ userDetail: { ...state.userDetail, email: state.userEmail } });
      showUserDetails();
    },

    handleUserDetails: (userDetail) =>
      update({ userDetail, registrationStep: RegistrationSteps.CreatePasswordStep }),

    handleCreatePassword({ password }) {
      const { userDetail, consent, phoneNumber, storeList } = state;
      const { pushNotification, smsNotification } = consent;
      const account = {
        profile: {
          userId,
          firstName: userDetail.name,
          lastName: userDetail.surname,
          email: userDetail.email,
          mobilePhone: phoneNumber,
        },
        user: { email: '', mobile: phoneNumber },
        termsAccepted: makeTermsAcceptedArray({ ...state, isNoticeLinked: !hasNoticeToAccept }),
        consent: {
          pushNotification,
          // One box is for both.
          emailNotification: pushNotification,
          smsNotification,
          callNotification: false,
        },
        stores: storeList,
      };
      return createAccount(account, password);
    },

    handleBackClick() {
      // The pending request decides about the next step.
      if (selectIsLoading(api.getState())) return;
      const stepBefore = getStepBefore(state.registrationStep, rules.sequence);
      if (stepBefore === undefined) {
        GoBack();
        return;
      }
      const isFirst = getStepBefore(stepBefore, rules.sequence) === undefined;
      update({
        ...noAcceptances,
        // Only the first step has a box for it.
        isCheckedPrivacyPolicy: !isFirst && state.isCheckedPrivacyPolicy,
        registrationStep: stepBefore,
      });
    },
  };
}

import { useState } from 'react';
import type { FoundStore } from '#/api/endpoints/auth';
import type { RegistrationRules } from './site-rules';
import { type RegistrationStep, RegistrationSteps } from './steps';

/**
 * The documents that the user has accepted during the registration, and errors for missing ones.
 */
export interface Acceptances {
  termsPermission: boolean;
  termsPermissionError: boolean;
  dataProtectionPermission: boolean;
  GDPRPermissionError: boolean;
  additionGDPRPolicyPermission: boolean;
  additionalGDPRError: boolean;
  privacyPolicyNoticePermission: boolean;
  privacyPolicyNoticeError: boolean;
  /** True if the box for the privacy policy in the first step is ticked. */
  isCheckedPrivacyPolicy: boolean;
  /** True if the user must still tick `isCheckedPrivacyPolicy`. */
  privacyNoticeError: boolean;
  /** True if the user hasn't answered whether the store is theirs. */
  storeOwnerError: boolean;
}

export const noAcceptances: Acceptances = {
  termsPermission: false,
  termsPermissionError: false,
  dataProtectionPermission: false,
  GDPRPermissionError: false,
  additionGDPRPolicyPermission: false,
  additionalGDPRError: false,
  privacyPolicyNoticePermission: false,
  privacyPolicyNoticeError: false,
  isCheckedPrivacyPolicy: false,
  privacyNoticeError: false,
  storeOwnerError: false,
};

export interface UserDetails {
  name: string;
  surname: string;
  email: string;
}

export interface NotificationConsent {
  selectAll: boolean;
  pushNotification: boolean;
  smsNotification: boolean;
}

export interface RegistrationState extends Acceptances {
  registrationStep: RegistrationStep;

  /**
   * Tax number and customer number of the identified store. In Saudi Arabia the first is the number
   * in the commercial register.
   */
  taxId: string;
  erpId: string;
  /** Number of the invoice that has identified the store. */
  invoiceNumber: string;
  /** The phone number that is being verified, and that then belongs to the user. */
  phoneNumber: string;
  userEmail: string;
  storeList: FoundStore[];
  /** True if the user owns the store or may order for it. */
  isStoreOwnerConfirmed: boolean;
  userDetail: UserDetails;
  consent: NotificationConsent;

  /**
   * True while the pop-up for the code to the phone is open; `verifyRequestCodeVisible` is for
   * e-mail.
   */
  verifyMobileRequestCodeVisible: boolean;
  verifyRequestCodeVisible: boolean;
  showLockedErrorModal: boolean;
  /** True while the pop-up with the registration's error is open. */
  showCodeFailure: boolean;
  errorObj: { errorCode: string; errorTitle: string; errorDescription: string };
  /** True if the call centre can correct the phone number that belongs to the tax number. */
  incorrectPhoneNumberCorrectVat: boolean;
  isCallCenterSuccess: boolean;
  /** True after the account was created, if the store's documents are checked next. */
  showConfirmationPopUp: boolean;
}

/** State of the steps and pop-ups of a registration. It is lost when the screen unmounts. */
export function useRegistrationStates({
  RegistrationWithPhoneNumber,
}: Pick<RegistrationRules, 'RegistrationWithPhoneNumber'>) {
  const { MobileVerifyStep, WelcomeStep } = RegistrationSteps;
  const [state, setState] = useState<RegistrationState>({
    ...noAcceptances,
    registrationStep: RegistrationWithPhoneNumber ? MobileVerifyStep : WelcomeStep,
    taxId: '',
    erpId: '',
    invoiceNumber: '',
    phoneNumber: '',
    userEmail: '',
    storeList: [],
    isStoreOwnerConfirmed: false,
    userDetail: { name: '', surname: '', email: '' },
    consent: { selectAll: false, pushNotification: false, smsNotification: false },
    verifyMobileRequestCodeVisible: false,
    verifyRequestCodeVisible: false,
    showLockedErrorModal: false,
    showCodeFailure: false,
    errorObj: { errorCode: '', errorTitle: '', errorDescription: '' },
    incorrectPhoneNumberCorrectVat: false,
    isCallCenterSuccess: false,
    showConfirmationPopUp: false,
  });
  return {
    state,
    update: (changes: Partial<RegistrationState>) =>
      setState((current) => ({ ...current, ...changes })),
  };
}

export type RegistrationStates = ReturnType<typeof useRegistrationStates>;

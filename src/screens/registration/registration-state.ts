import { useState } from 'react';
import type { FoundStore } from '#/api/endpoints/auth';
import type { RegistrationRules } from './site-rules';
import { type RegistrationStep, RegistrationSteps } from './steps';

/** What the user has accepted on the way, and what is missing. */
export interface Acceptances {
  termsPermission: boolean;
  termsPermissionError: boolean;
  dataProtectionPermission: boolean;
  GDPRPermissionError: boolean;
  additionGDPRPolicyPermission: boolean;
  additionalGDPRError: boolean;
  privacyPolicyNoticePermission: boolean;
  privacyPolicyNoticeError: boolean;
  /** Whether the box for the privacy policy in the first step is ticked. */
  isCheckedPrivacyPolicy: boolean;
  privacyNoticeError: boolean;
  /** Whether the store is the user's has not been answered. */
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
  /** The user proves who they are by e-mail. */
  isEmailVerification: boolean;

  /** The numbers of the store that was identified. */
  taxId: string;
  erpId: string;
  /** The number of the invoice that proved the store. */
  invoiceNumber: string;
  /** The number that is being proved, and then the user's. */
  phoneNumber: string;
  userEmail: string;
  storeList: FoundStore[];
  /** Whether the user owns the store or may order for it. */
  isStoreOwnerConfirmed: boolean;
  userDetail: UserDetails;
  consent: NotificationConsent;

  /** Whether the pop-up for the code to the phone is open; `verifyRequestCodeVisible` is for e-mail. */
  verifyMobileRequestCodeVisible: boolean;
  verifyRequestCodeVisible: boolean;
  showLockedErrorModal: boolean;
  /** Whether the pop-up that tells why the registration doesn't go on is open. */
  showCodeFailure: boolean;
  errorObj: { errorCode: string; errorTitle: string; errorDescription: string };
  /** The call centre can mend the phone number that belongs to the tax number. */
  incorrectPhoneNumberCorrectVat: boolean;
  isCallCenterSuccess: boolean;
  /** The account is there, and the store's papers are looked at next. */
  showConfirmationPopUp: boolean;
}

/** What the steps and pop-ups of a registration go by. It ends with its screen. */
export function useRegistrationStates({
  RegistrationWithPhoneNumber,
}: Pick<RegistrationRules, 'RegistrationWithPhoneNumber'>) {
  const { MobileVerifyStep, WelcomeStep } = RegistrationSteps;
  const [state, setState] = useState<RegistrationState>({
    ...noAcceptances,
    registrationStep: RegistrationWithPhoneNumber ? MobileVerifyStep : WelcomeStep,
    isEmailVerification: false,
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

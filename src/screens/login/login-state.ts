import { useState } from 'react';
import { LoginSteps, LoginType, type migrationStatus } from '#/constants';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';

export type LoginAlert =
  | 'loginFailed'
  | 'userLocked'
  | 'passwordExpired'
  | 'registrationFailed'
  | 'storeInactive'
  | 'codeFailure'
  | 'offline';

export interface LoginState {
  loginStep: (typeof LoginSteps)[keyof typeof LoginSteps];
  loginTypeSelected: (typeof LoginType)[keyof typeof LoginType];
  /** Number of pending requests, during which the sign-in button is busy. */
  runningCalls: number;
  /** Number of rejected sign-ins. The fields show an error after each one. */
  loginFailed: number;
  alert?: LoginAlert;
  /** True to empty the form. */
  isClearData: boolean;
  /** Title of the alert for a rejected sign-in with a known reason. */
  errorTitle: string;
  errorDescription: string;

  /** The phone number that is being verified. */
  phoneNumber: string;
  userEmail: string;
  /** True if the user verifies the number by e-mail. */
  isEmailVerification: boolean;
  /**
   * True while the pop-up for the code to the phone is open; `verifyRequestCodeVisible` is for
   * e-mail.
   */
  verifyMobileRequestCodeVisible: boolean;
  verifyRequestCodeVisible: boolean;
  showLockedErrorModal: boolean;

  /**
   * True while the account migrates to the identity provider, which requires a code and a new
   * password.
   */
  isMigrationFlow: boolean;
  /**
   * True once the account has migrated, or needn't. Otherwise a rejected sign-in can only be due to the
   * phone number.
   */
  isUserMigrate?: boolean;
  userMigrationStatus?: (typeof migrationStatus)[keyof typeof migrationStatus];

  /** The user's store is not verified yet. */
  showVerificationPopup: boolean;
  /** Address of the ticket about the store's verification. */
  jiraLink: string;
  verificationModalTranslation: { buttonText: string; description: string };
}

export function useStates() {
  const { isNewDesignEnabledMexico } = useGBFeatureFlagHook();
  const defaultType = isNewDesignEnabledMexico ? LoginType.PhoneEmail : LoginType.Phone;
  const [state, setState] = useState<LoginState>({
    loginStep: LoginSteps.LoginVerificationStep,
    loginTypeSelected: defaultType,
    runningCalls: 0,
    loginFailed: 0,
    isClearData: false,
    errorTitle: '',
    errorDescription: '',
    phoneNumber: '',
    userEmail: '',
    isEmailVerification: false,
    verifyMobileRequestCodeVisible: false,
    verifyRequestCodeVisible: false,
    showLockedErrorModal: false,
    isMigrationFlow: false,
    showVerificationPopup: false,
    jiraLink: '',
    verificationModalTranslation: { buttonText: '', description: '' },
  });
  const count = (name: 'loginFailed' | 'runningCalls', difference: number) =>
    setState((current) => ({ ...current, [name]: current[name] + difference }));
  return {
    state,
    /** The sign-in method that is selected by default. */
    defaultType,
    update: (changes: Partial<LoginState>) => setState((current) => ({ ...current, ...changes })),
    countFailure: () => count('loginFailed', 1),
    // Requests are counted, because one may start before another has ended.
    showLoader: () => count('runningCalls', 1),
    hideLoader: () => count('runningCalls', -1),
  };
}

export type LoginStates = ReturnType<typeof useStates>;

import { useState } from 'react';
import { LoginSteps, LoginType, type migrationStatus } from '#/constants';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';

/** What the login screen tells in a pop-up. */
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
  /** Number of calls that the sign-in button waits for. */
  runningCalls: number;
  /** Sign-ins that were refused so far; the fields say so after each one. */
  loginFailed: number;
  alert?: LoginAlert;
  /** Whether the form is to be emptied. */
  isClearData: boolean;
  /** Title of the alert for a refused sign-in whose reason is known. */
  errorTitle: string;
  errorDescription: string;

  /** The phone number that is being proved. */
  phoneNumber: string;
  userEmail: string;
  /** Whether the user proves the number by e-mail. */
  isEmailVerification: boolean;
  /** Whether the pop-up for the code to the phone is open; `verifyRequestCodeVisible` is for e-mail. */
  verifyMobileRequestCodeVisible: boolean;
  verifyRequestCodeVisible: boolean;
  showLockedErrorModal: boolean;

  /** The account moves to another system, which takes a code and a new password. */
  isMigrationFlow: boolean;
  isUserMigrate?: boolean;
  userMigrationStatus?: (typeof migrationStatus)[keyof typeof migrationStatus];

  /** The user's store is not verified yet. */
  showVerificationPopup: boolean;
  jiraLink: string;
  verificationModalTranslation: { buttonText: string; description: string };
}

/** What the steps and pop-ups of the login screen go by. */
export function useStates() {
  const { isNewDesignEnabledMexico } = useGBFeatureFlagHook();
  const usualType = isNewDesignEnabledMexico ? LoginType.PhoneEmail : LoginType.Phone;
  const [state, setState] = useState<LoginState>({
    loginStep: LoginSteps.LoginVerificationStep,
    loginTypeSelected: usualType,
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
    /** How somebody signs in who has chosen no other way. */
    usualType,
    update: (changes: Partial<LoginState>) => setState((current) => ({ ...current, ...changes })),
    countFailure: () => count('loginFailed', 1),
    // One call may begin before the other has ended.
    showLoader: () => count('runningCalls', 1),
    hideLoader: () => count('runningCalls', -1),
  };
}

export type LoginStates = ReturnType<typeof useStates>;

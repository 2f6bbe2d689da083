/** Permissions of a store: collecting points (CE), ordering (DO), or both. */
export const permissions = { CE: 'CE', DO: 'DO', CEDO: 'CEDO' } as const;

export type Permission = (typeof permissions)[keyof typeof permissions];

export const Platform = { Web: 'web', Mobile: 'mobile' } as const;

/** Also has the members of `Platform`. */
export const constants = {
  ...Platform,
  /** The form's error for a password that contains the user's name. */
  validateErrorPassword: 'password holds the user name',
} as const;

export const AppEnvironment = { PROD: 'production' } as const;

/** Rules of the password help list. */
export const passwordCheckType = {
  Password: 'Password',
  Length: 'Length',
  Username: 'Username',
  SpecialCharacters: 'SpecialCharacters',
  Number: 'Number',
  LowerCase: 'LowerCase',
} as const;

/** The purpose of a one-time code. */
export const OTPFlowType = {
  Registration: 'registration',
  PasswordReset: 'passwordReset',
  Redemption: 'redemption',
} as const;

/** Channels for a one-time code. The servers also use them as types of user ids. */
export const OtpTypes = { PHONE: 'Phone', EMAIL: 'Email' } as const;

/** `UPDATE`: an existing user changes the phone number. `SSO`: a new user registers with Google. */
export const RegistrationTypes = { UPDATE: 'UPDATE', SSO: 'SSO' } as const;

export const SignInOption = { PHONE: 'Phone', EMAIL: 'Email', GOOGLE: 'Google' } as const;

/** Whether an account has moved to the identity provider. */
export const migrationStatus = { Ready: 'Ready', Completed: 'Completed' } as const;

/** The kinds of user ids that phone numbers have; `UserIdType` also has e-mail addresses. */
export const userIdType = { Phone: 'Phone' } as const;

/** The origin of a sign-in check. */
export const RedirectFrom = {
  PushNotification: 'PushNotification',
  Login: 'Login',
  Splash: 'Splash',
} as const;

/** After a 401 response to a request with this in its address, remembered users aren't signed in again. */
export const IgnoreAPIAt401ForRememberMe = { Account: 'account' } as const;

export const DeepLinkScheme = { Consumer: 'trevalo' } as const;

/** Not used by the app. */
export const ConsentType = {
  smsNotification: 'smsNotification',
  pushNotification: 'pushNotification',
  selectAll: 'selectAll',
} as const;

/** Status of a store's enrolment. */
export const JiraStatus = { Done: 'Done', Cancel: 'Cancelled' } as const;

/** Where a reward is sent: to the store, or to an address that the user has entered. */
export const AddressTypes = { DefaultAddress: 1, PreferredAddress: 2 } as const;

/** Steps of the login screen. The values are ordered. */
export const LoginSteps = {
  LoginVerificationStep: 0,
  EnteringPhoneNumber: 1,
  EmailVerificationStep: 2,
  TermsConditionsVerificationStep: 3,
  CreatePasswordStep: 4,
} as const;

export const LoginType = {
  Phone: 'phone',
  Email: 'email',
  /** One field that takes either a phone number or an e-mail address. */
  PhoneEmail: 'phoneEmail',
  Google: 'google',
} as const;

/** Code checks whose result is reported to monitoring. */
export const OtpVerificationFromTypes = {
  RegistrationVerifyMobile: 'registrationVerifyMobile',
  RegistrationVerifyEmail: 'registrationVerifyEmail',
} as const;

/** The message to monitoring after a successful sign-in. */
export const LOGIN_USER_SUCCESS = 'Signed in';

/** What a store may do: collect points, order, or both. */
export const permissions = { CE: 'CE', DO: 'DO', CEDO: 'CEDO' } as const;

export type Permission = (typeof permissions)[keyof typeof permissions];

export const Platform = { Web: 'web', Mobile: 'mobile' } as const;

export const constants = {
  ...Platform,
  /** The form's message for a password that holds the user's name. */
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

/** What a one-time code is asked for. */
export const OTPFlowType = {
  Registration: 'registration',
  PasswordReset: 'passwordReset',
  Redemption: 'redemption',
} as const;

/** Ways to send a one-time code; the servers take them as kinds of user ids too. */
export const OtpTypes = { PHONE: 'Phone', EMAIL: 'Email' } as const;

export const RegistrationTypes = { UPDATE: 'UPDATE', SSO: 'SSO' } as const;

export const SignInOption = { PHONE: 'Phone', EMAIL: 'Email', GOOGLE: 'Google' } as const;

export const migrationStatus = { Ready: 'Ready', Completed: 'Completed' } as const;

export const userIdType = { Phone: 'Phone' } as const;

/** Where a sign-in check was started. */
export const RedirectFrom = {
  PushNotification: 'PushNotification',
  Login: 'Login',
  Splash: 'Splash',
} as const;

/** A 401 of an address with this in it is the account's own matter. */
export const IgnoreAPIAt401ForRememberMe = { Account: 'account' } as const;

export const DeepLinkScheme = { Consumer: 'trevalo' } as const;

export const ConsentType = {
  smsNotification: 'smsNotification',
  pushNotification: 'pushNotification',
  selectAll: 'selectAll',
} as const;

/** Where the enrolment of a store stands. */
export const JiraStatus = { Done: 'Done', Cancel: 'Cancelled' } as const;

export const AddressTypes = { DefaultAddress: 1, PreferredAddress: 2 } as const;

/** Steps of the login screen; the first is the smallest. */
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

/** Code checks whose outcome the monitor is told. */
export const OtpVerificationFromTypes = {
  RegistrationVerifyMobile: 'registrationVerifyMobile',
  RegistrationVerifyEmail: 'registrationVerifyEmail',
} as const;

/** What the monitor is told of a sign-in that worked. */
export const LOGIN_USER_SUCCESS = 'Signed in';

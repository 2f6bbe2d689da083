import type { FoundStore } from '#/api/endpoints/auth';
import { RegistrationTypes, SignInOption } from '#/constants';
import type { DateRecord } from '#/hooks/ui/use-calendar';

export const MexicoRegistrationStep = {
  WELCOME: 0,
  CUSTOMER_ID: 1,
  USER_INFO: 2,
  CHOOSE_PASSWORD: 3,
} as const;

export type MexicoStep = (typeof MexicoRegistrationStep)[keyof typeof MexicoRegistrationStep];

export type SignInChoice = (typeof SignInOption)[keyof typeof SignInOption];

export interface UserInfo {
  firstName: string;
  /** The first surname. */
  secondName: string;
  secondLastName: string;
  gender: { label: string; value: string } | null;
  birthDate: DateRecord | null;
  email: string;
  phone: string;
  isEmailNotificationsChecked: boolean;
  /** Isn't sent: the servers have no field for it. */
  isNewsletterChecked: boolean;
}

/** All data about the new user. The values of a step replace earlier ones. */
export interface MexicoRegistrationData extends UserInfo {
  signInOption?: SignInChoice;
  customerId: string;
  store?: FoundStore;
  /** The phone number that was verified with a code, for the store above. */
  verifiedPhone: string;
  /**
   * The Google account for which the server has already created a user, who isn't signed in yet.
   */
  createdUser: string;
}

export const emptyData: MexicoRegistrationData = {
  firstName: '',
  secondName: '',
  secondLastName: '',
  gender: null,
  birthDate: null,
  email: '',
  phone: '',
  isEmailNotificationsChecked: false,
  isNewsletterChecked: false,
  customerId: '',
  verifiedPhone: '',
  createdUser: '',
};

/** Returns the id that the servers use for a new user. Only phone numbers have the suffix. */
export const getNewUserId = (
  { signInOption, phone, email }: MexicoRegistrationData,
  mobileSuffix: string,
): string => (signInOption === SignInOption.PHONE ? phone + mobileSuffix : email);

/**
 * Returns the request that checks whether the store belongs to this phone number or address. Its
 * fields depend on the sign-in method.
 */
export function describeProfile(data: MexicoRegistrationData, mobileSuffix: string) {
  const { customerId: erpID, phone, email } = data;
  const user = { erpID, userId: getNewUserId(data, mobileSuffix) };
  switch (data.signInOption) {
    case SignInOption.GOOGLE:
      return { ...user, userIdType: RegistrationTypes.SSO, phoneNumber: phone };
    case SignInOption.EMAIL:
      return { ...user, userIdType: SignInOption.EMAIL, email };
    default:
      return { ...user, userIdType: SignInOption.PHONE, mobileNumber: phone };
  }
}

/**
 * Returns only the data that the form about the user may change, because a form returns all values
 * that it was given.
 */
export const getUserInfo = ({
  signInOption,
  customerId,
  store,
  verifiedPhone,
  createdUser,
  ...info
}: MexicoRegistrationData): UserInfo => info;

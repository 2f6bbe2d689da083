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
  secondName: string;
  secondLastName: string;
  gender: { label: string; value: string } | null;
  birthDate: DateRecord | null;
  email: string;
  phone: string;
  isEmailNotificationsChecked: boolean;
  isNewsletterChecked: boolean;
}

/** All that is known of the new user. What a step gives replaces what stood there. */
export interface MexicoRegistrationData extends UserInfo {
  signInOption?: SignInChoice;
  customerId: string;
  store?: FoundStore;
  /** The phone that a code has proved, with the store above. */
  provedPhone: string;
  /** The Google account whose user is there already, though not signed in yet. */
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
  provedPhone: '',
  createdUser: '',
};

/** The name by which the servers know a new user. Its end belongs to phone numbers alone. */
export const getNewUserId = (
  { signInOption, phone, email }: MexicoRegistrationData,
  mobileSuffix: string,
): string => (signInOption === SignInOption.PHONE ? phone + mobileSuffix : email);

/** Asks whether the store belongs to this phone or address, in the fields that fit the choice. */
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

/** What the form about the user shows and may change: a form hands back all that it was given. */
export const getUserInfo = ({
  signInOption,
  customerId,
  store,
  provedPhone,
  createdUser,
  ...info
}: MexicoRegistrationData): UserInfo => info;

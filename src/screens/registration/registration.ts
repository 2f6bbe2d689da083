import type { ContentTag } from '#/constants';
import type { FormEnd } from '#/hooks/forms/use-form-submission';
import type { RegistrationStates, UserDetails } from './registration-state';
import type { RegistrationRules } from './site-rules';

export type DocumentTag = (typeof ContentTag)[keyof typeof ContentTag];

/**
 * Result of a check of the numbers that a new user registers with. Undefined on success, otherwise
 * the error code, which is empty if the numbers weren't checked. A pop-up shows each error, so the
 * form only marks the fields that it is about.
 */
export type IdentificationResult = Promise<string | undefined>;

/**
 * The numbers that the first steps ask for. Each step has two of these, and some also ask for the
 * phone number.
 */
export interface StoreIdentity {
  /** The tax number, or the customer number in countries that identify the store by an invoice. */
  personalId?: string;
  /** The customer number, which Chile and Saudi Arabia have in `customerId`. */
  sapNumber?: string;
  invoiceNumber?: string;
  /** Chile's tax number. */
  rut?: string;
  /** The number in Saudi Arabia's commercial register. */
  crNumber?: string;
  customerId?: string;
}

export interface StoreAndPhone {
  phoneNumber: string;
  customerId?: string;
  invoiceNumber?: string;
  taxId?: string;
}

/**
 * The state of a registration and the handlers for its steps. Each handler opens the next step
 * itself.
 */
export interface Registration {
  rules: RegistrationRules;
  states: RegistrationStates;
  /** False if the page only links to the privacy notice. */
  hasNoticeToAccept: boolean;

  /** Submits a first step without the phone number. */
  onValidateProfileSubmit: (identity: StoreIdentity) => IdentificationResult;
  /** Submits a first step with the phone number, to which a code is sent. */
  handleValidateProfileSubmit: (identity: StoreAndPhone) => IdentificationResult;
  /** Submits the phone number of an identified store, to which a code is sent. */
  onValidateUserProfile: (values: { phone: string }) => Promise<FormEnd>;
  /** Sends a code by e-mail. */
  onEmailResendOTP: (values: { email: string }) => Promise<FormEnd>;
  /** Asks the call centre to correct the phone number that belongs to a tax number. */
  onErrorIncorretPhoneNumber: (values: { taxId: string; phoneNumber: string }) => Promise<void>;
  onPhoneVerificationComplete: () => void;
  onEmailVerificationComplete: () => void;

  handleUserDetails: (details: UserDetails) => void;
  /** Saves the password. Returns what `PasswordForm` expects of its `onSubmit`. */
  handleCreatePassword: (values: { password: string }) => Promise<string | undefined>;

  /**
   * Opens a document in the app. With `isCheckBoxVisible` the user can accept data protection
   * there.
   */
  OpenHTMLScreen: (isCheckBoxVisible: boolean, tag: DocumentTag) => void;
  /**
   * Opens the text about data protection. With `isGDPRVisible` the user can accept it there, so it
   * opens in the app and not on its external page.
   */
  onPressGDPR: (isGDPRVisible: boolean) => void;
  /** Opens the external page of a document, or the document in the app if it has none. */
  onLinkPress: (tag: DocumentTag) => void;

  handleBackClick: () => void;
}

export interface StepProps {
  registration: Registration;
}

import type { ContentTag } from '#/constants';
import type { FormEnd } from '#/hooks/forms/use-form-submission';
import type { RegistrationStates, UserDetails } from './registration-state';
import type { RegistrationRules } from './site-rules';

export type DocumentTag = (typeof ContentTag)[keyof typeof ContentTag];

/**
 * How the server took the numbers that somebody registers with: the code of its refusal, which is
 * empty when nobody has judged them; nothing when they were taken. A pop-up tells of each refusal, so
 * that the form only marks the fields that it is about.
 */
export type Identification = Promise<string | undefined>;

/** What the first steps ask for: each has two of these, and some the phone too. */
export interface StoreIdentity {
  /** The tax number, or the customer number where an invoice proves it. */
  personalId?: string;
  sapNumber?: string;
  invoiceNumber?: string;
  /** Chile's tax number. */
  rut?: string;
  crNumber?: string;
  customerId?: string;
}

export interface StoreAndPhone {
  phoneNumber: string;
  customerId?: string;
  invoiceNumber?: string;
  taxId?: string;
}

/** What the steps of a registration read and do. Each operation moves on to the next step itself. */
export interface Registration {
  rules: RegistrationRules;
  states: RegistrationStates;

  /** The first step, where the phone comes later. */
  onValidateProfileSubmit: (identity: StoreIdentity) => Identification;
  /** Submits the first step where it asks for the phone too; a code is texted. */
  handleValidateProfileSubmit: (identity: StoreAndPhone) => Identification;
  /** The phone of a store that is known; a code is texted. */
  onValidateUserProfile: (values: { phone: string }) => Promise<FormEnd>;
  /** Sends a code by e-mail. */
  onEmailResendOTP: (values: { email: string }) => Promise<FormEnd>;
  /** The call centre is asked to mend the phone number that belongs to a tax number. */
  onErrorIncorretPhoneNumber: (values: { taxId: string; phoneNumber: string }) => Promise<void>;
  onPhoneVerificationComplete: () => void;
  onEmailVerificationComplete: () => void;

  handleUserDetails: (details: UserDetails) => void;
  /** Saves the password. Returns what `PasswordForm` expects of its `onSubmit`. */
  handleCreatePassword: (values: { password: string }) => Promise<string | undefined>;

  /** Opens a document; its page can offer to accept data protection. */
  OpenHTMLScreen: (isCheckBoxVisible: boolean, tag: DocumentTag) => void;
  onPressGDPR: (isGDPRVisible: boolean) => void;
  /** Opens a document at its outside address, if it has one. */
  onLinkPress: (tag: DocumentTag) => void;

  handleBackClick: () => void;
}

/** What every form of a step gets. */
export interface StepProps {
  registration: Registration;
}

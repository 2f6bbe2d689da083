import type { RegistrationSequence } from './site-rules';

/**
 * The steps of a registration. `RegisterStep` is another name of the first one, which the sequence
 * 'phoneNumber' lacks.
 */
export const RegistrationSteps = {
  WelcomeStep: 1,
  RegisterStep: 1,
  MobileVerifyStep: 2,
  EmailVerificationStep: 3,
  UserDetailsStep: 4,
  CreatePasswordStep: 5,
} as const;

export type RegistrationStep = (typeof RegistrationSteps)[keyof typeof RegistrationSteps];

const {
  WelcomeStep,
  MobileVerifyStep,
  EmailVerificationStep,
  UserDetailsStep,
  CreatePasswordStep,
} = RegistrationSteps;

const stepsBefore: Readonly<Partial<Record<RegistrationStep, RegistrationStep>>> = {
  [MobileVerifyStep]: WelcomeStep,
  [EmailVerificationStep]: MobileVerifyStep,
  [UserDetailsStep]: MobileVerifyStep,
  [CreatePasswordStep]: UserDetailsStep,
};

/**
 * Returns the previous step. Undefined for a first step, from which the back button leaves the
 * registration.
 */
export function getStepBefore(
  step: RegistrationStep,
  sequence: RegistrationSequence,
): RegistrationStep | undefined {
  if (step === MobileVerifyStep && sequence === 'phoneNumber') return undefined;
  if (step === UserDetailsStep && sequence === 'customerIdAndPhone') return WelcomeStep;
  return stepsBefore[step];
}

/** A value for each step of a sequence, such as the function that renders it. */
export type StepMap<Step> = Partial<Record<RegistrationStep, Step>>;

type Steps<Name extends string, Step> = Readonly<Record<Name, Step>>;

type LastSteps<Step> = Steps<'userDetailsStep' | 'createPasswordStep', Step>;

const mapLastSteps = <Step>(steps: LastSteps<Step>): StepMap<Step> => ({
  [RegistrationSteps.UserDetailsStep]: steps.userDetailsStep,
  [RegistrationSteps.CreatePasswordStep]: steps.createPasswordStep,
});

/** Steps of a registration that begins with two numbers of the store, then asks for the phone. */
export const getRegistrationStepMap = <Step>(
  steps: Steps<'welcomeStep' | 'mobileVerifyStep' | 'emailVerificationStep', Step> &
    LastSteps<Step>,
): StepMap<Step> => ({
  [RegistrationSteps.WelcomeStep]: steps.welcomeStep,
  [RegistrationSteps.MobileVerifyStep]: steps.mobileVerifyStep,
  [RegistrationSteps.EmailVerificationStep]: steps.emailVerificationStep,
  ...mapLastSteps(steps),
});

/** Steps of a registration that begins with the tax number and the phone at once. */
export const getRegistrationWithPhoneNumberStepMap = <Step>(
  steps: Steps<'welcomeWithPhoneNumberStep' | 'emailVerificationStep', Step> & LastSteps<Step>,
): StepMap<Step> => ({
  [RegistrationSteps.MobileVerifyStep]: steps.welcomeWithPhoneNumberStep,
  [RegistrationSteps.EmailVerificationStep]: steps.emailVerificationStep,
  ...mapLastSteps(steps),
});

/** Steps of a registration that begins with customer number and commercial register. */
export const getRegistrationWithCustomerIdStepMap = <Step>(
  steps: Steps<'customerIdStep' | 'mobileVerifyStep', Step> & LastSteps<Step>,
): StepMap<Step> => ({
  [RegistrationSteps.RegisterStep]: steps.customerIdStep,
  [RegistrationSteps.MobileVerifyStep]: steps.mobileVerifyStep,
  ...mapLastSteps(steps),
});

/** Steps of a registration that begins with the customer number and the phone at once. */
export const getRegistrationWithCusIdAndPhoneNumStepMap = <Step>(
  steps: Steps<'customerIdAndPhoneNumberStep', Step> & LastSteps<Step>,
): StepMap<Step> => ({
  [RegistrationSteps.RegisterStep]: steps.customerIdAndPhoneNumberStep,
  ...mapLastSteps(steps),
});

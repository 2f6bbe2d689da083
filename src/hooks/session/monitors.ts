import { InstrumentationKeys } from '#/constants';
import { setUserData, setUserVarsFS } from '#/hooks/app/monitoring';

type Datum = keyof typeof InstrumentationKeys;

/**
 * Reports the same data to monitoring and session replay. Each value has its own variable in
 * session replay.
 */
function createReport<Name extends Datum>(variables: Readonly<Record<Name, string>>) {
  return (data: Partial<Record<Name, string | undefined>>): void => {
    const entries = Object.entries(data) as [Name, string | undefined][];
    for (const [name, value] of entries) setUserData(InstrumentationKeys[name], value);
    setUserVarsFS(Object.fromEntries(entries.map(([name, value]) => [variables[name], value])));
  };
}

export const reportSignIn = createReport({
  UserId: 'userId',
  LoginMessageText: 'loginMessageText',
  StoreId: 'storeId',
  StoreType: 'storeType',
  EnrolledJiraStatus: 'enrolledJiraStatus',
});

export const reportRegistration = createReport({
  SapId: 'sapId',
  ValidateTaxID: 'validateTaxID',
  RegisteredMobileNumber: 'registeredMobileNumber',
  ValidateMobileNumber: 'validateMobileNumber',
  RegisteredEmail: 'registeredEmail',
  ValidateEmail: 'validateEmail',
  RegistrationFailure: 'registrationFailure',
  RegistrationCompletedText: 'registrationCompletedText',
});

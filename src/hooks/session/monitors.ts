import { InstrumentationKeys } from '#/constants';
import { setUserData, setUserVarsFS } from '#/hooks/app/monitoring';

const variables = {
  UserId: 'userId',
  LoginMessageText: 'loginMessageText',
  StoreId: 'storeId',
  StoreType: 'storeType',
  EnrolledJiraStatus: 'enrolledJiraStatus',
} as const satisfies Partial<Record<keyof typeof InstrumentationKeys, string>>;

type Datum = keyof typeof variables;

/** Tells the monitor and the recorded session the same about a sign-in. */
export function reportSignIn(data: Partial<Record<Datum, string | undefined>>): void {
  const entries = Object.entries(data) as [Datum, string | undefined][];
  for (const [name, value] of entries) setUserData(InstrumentationKeys[name], value);
  setUserVarsFS(Object.fromEntries(entries.map(([name, value]) => [variables[name], value])));
}

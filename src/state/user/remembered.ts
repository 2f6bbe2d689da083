import {
  getEncryptedItem,
  getLocalItem,
  removeEncryptedStorage,
  removeLocalItem,
  setEncryptedItem,
  setLocalItem,
} from '#/api/storage';

const keys = {
  email: 'rememberMe.email',
  mobile: 'rememberMe.mobile',
  password: 'rememberMe.password',
  status: 'rememberMe.status',
} as const;

export interface Credentials {
  email: string;
  /** Phone number as typed, without what sign-in names have around it. */
  mobile: string;
  password: string;
}

/** What the login form starts with. A browser keeps no password, so there the rest comes alone. */
export async function getRemembered(): Promise<Credentials & { status: boolean }> {
  return {
    email: getLocalItem<string>(keys.email) ?? '',
    mobile: getLocalItem<string>(keys.mobile) ?? '',
    password: (await getEncryptedItem<string>(keys.password)) ?? '',
    status: getLocalItem(keys.status) === true,
  };
}

/** The credentials of a user who can be signed in without being asked. */
export async function checkRememberMe(): Promise<Credentials | undefined> {
  const { email, mobile, password } = await getRemembered();
  return password && (email || mobile) ? { email, mobile, password } : undefined;
}

export async function rememberCredentials(credentials: Credentials): Promise<void> {
  setLocalItem(keys.email, credentials.email);
  setLocalItem(keys.mobile, credentials.mobile);
  setLocalItem(keys.status, true);
  await setEncryptedItem(keys.password, credentials.password);
}

/** Forgets who was remembered, but not that the user likes to be. */
export async function clearRememberMeStorage(): Promise<void> {
  removeLocalItem(keys.email);
  removeLocalItem(keys.mobile);
  await removeEncryptedStorage(keys.password);
}

/** Forgets the credentials at a sign-out. Without `always` a user who asked to be remembered stays so. */
export async function removeRemembered({ always = false } = {}): Promise<void> {
  if (!always && getLocalItem(keys.status) === true) return;
  removeLocalItem(keys.status);
  await clearRememberMeStorage();
}

/** The signed-in user has new credentials: with the old ones the next silent sign-in would fail. */
export async function renewRemembered({ mobile, password }: Partial<Credentials>): Promise<void> {
  if (!(await checkRememberMe())) return;
  if (mobile) {
    setLocalItem(keys.mobile, mobile);
    // Whoever went by an address goes by their number from now on.
    removeLocalItem(keys.email);
  }
  await setEncryptedItem(keys.password, password);
}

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
  /** Phone number as typed, without the prefix and suffix of sign-in names. */
  mobile: string;
  password: string;
}

/** Loads the initial values of the login form. Browsers store no password, so it is empty there. */
export async function getRemembered(): Promise<Credentials & { status: boolean }> {
  return {
    email: getLocalItem<string>(keys.email) ?? '',
    mobile: getLocalItem<string>(keys.mobile) ?? '',
    password: (await getEncryptedItem<string>(keys.password)) ?? '',
    status: getLocalItem(keys.status) === true,
  };
}

/** Returns the credentials of a user who can be signed in automatically. */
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

/** Deletes the stored password. The login form must not start with one that was replaced. */
export async function forgetPassword(): Promise<void> {
  await removeEncryptedStorage(keys.password);
}

/** Empties the stored credentials, keeps the "remember me" setting. */
export async function clearRememberMeStorage(): Promise<void> {
  setLocalItem(keys.email, '');
  setLocalItem(keys.mobile, '');
  await setEncryptedItem(keys.password, '');
}

/**
 * Deletes the credentials at a sign-out. Unless `always` is set, a user who has chosen "remember
 * me" stays remembered.
 */
export async function removeRemembered({ always = false } = {}): Promise<void> {
  if (!always && getLocalItem(keys.status) === true) return;
  for (const key of [keys.status, keys.email, keys.mobile]) removeLocalItem(key);
  await forgetPassword();
}

/**
 * Updates the stored credentials of the signed-in user, since the next sign-in would fail with the
 * old ones. Browsers have stored only the phone number or e-mail address.
 */
export async function renewRemembered({ mobile, password }: Partial<Credentials>): Promise<void> {
  if (!getLocalItem(keys.email) && !getLocalItem(keys.mobile)) return;
  if (mobile) {
    setLocalItem(keys.mobile, mobile);
    // The phone number replaces an e-mail address that was used for signing in.
    removeLocalItem(keys.email);
  }
  await setEncryptedItem(keys.password, password);
}

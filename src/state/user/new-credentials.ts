import { readConfiguration } from '#/api/configuration-values';
import type { ApiResponse } from '#/api/response';
import { identityClient } from '#/platform/identity';
import type { RootState } from '../root-state';
import type { AppThunk } from '../thunk';
import { type FormResponse, submitForm } from './form-calls';
import { getPasswordRecovery, keepForRecovery } from './recovery';

/** Error code for a password that differs from the one that an earlier attempt has saved. */
export const earlierPasswordSaved = 'earlier password saved';

interface NewCredentials {
  /** The user's id in the account service. */
  userId: string;
  password: string;
}

interface Submission<Data> extends NewCredentials {
  /** True if the user id changes too, which may end the old session. */
  isNewUserId?: boolean;
  send: () => Promise<ApiResponse<Data>>;
  isAccepted?: (data: Partial<Data>) => boolean;
}

/** Returns the identity provider's name for a user of the account service. */
export function toSignInName(userId: string, { global }: RootState): string {
  const { Config_OktaUserPrefix = '' } = readConfiguration(global.featureFlags);
  return Config_OktaUserPrefix + userId;
}

const nothing = { data: {}, errorCode: '', msg: '' };

/**
 * Finds out whether an attempt without a usable response has changed the credentials: if so, a
 * sign-in with them works. Returns undefined if none has.
 */
async function findSaved<Data>(
  { userId, password }: NewCredentials,
  state: RootState,
): Promise<FormResponse<Data> | undefined> {
  const { unconfirmed } = getPasswordRecovery();
  if (unconfirmed?.userId !== userId) return undefined;
  const username = toSignInName(userId, state);
  try {
    for (const earlier of unconfirmed.passwords) {
      if (!(await identityClient.acceptsPassword({ username, password: earlier }))) continue;
      return earlier === password
        ? { ...nothing, outcome: 'accepted' }
        : { ...nothing, outcome: 'rejected', errorCode: earlierPasswordSaved };
    }
  } catch {
    return { ...nothing, outcome: 'noResponse', mayStillSucceed: true };
  }
  // The provider counts each check as a wrong password, and locks the user after too many.
  keepForRecovery({ unconfirmed: undefined });
  return undefined;
}

function keepUnconfirmed({ userId, password }: NewCredentials): void {
  const { unconfirmed } = getPasswordRecovery();
  const others = unconfirmed?.userId === userId ? unconfirmed.passwords : [];
  keepForRecovery({ unconfirmed: { userId, passwords: [...new Set([...others, password])] } });
}

/**
 * Sends a form that changes the user's credentials. After a lost response the server may reject the
 * next attempt only because the first one has succeeded: the old password is wrong by then, and the
 * code is used up.
 */
export const submitNewCredentials =
  <Data>({
    isNewUserId = false,
    send,
    isAccepted,
    ...credentials
  }: Submission<Data>): AppThunk<Promise<FormResponse<Data>>> =>
  async (_dispatch, getState) => {
    const find = () => findSaved<Data>(credentials, getState());
    /** Safe at any time: too many checks would lock this id, which nobody signs in with yet. */
    const findNewId = async () => {
      const saved = isNewUserId ? await find() : undefined;
      return saved?.outcome === 'noResponse' ? undefined : saved;
    };
    const submit = async () => {
      const response = await submitForm(send(), isAccepted);
      if (response.outcome === 'accepted') return response;
      if (!response.mayStillSucceed) return (await find()) ?? response;
      keepUnconfirmed(credentials);
      // At once, since a user who gives up now wouldn't know that only the new id still works.
      const saved = await findNewId();
      // A slow server may still save them after this check.
      if (!saved) keepUnconfirmed(credentials);
      return saved ?? response;
    };
    const result = (await findNewId()) ?? (await submit());
    if (result.outcome === 'accepted') keepForRecovery({ unconfirmed: undefined });
    return result;
  };

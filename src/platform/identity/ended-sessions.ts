import { IdentityError } from './error';
import { createForm, findEndpoints, getProviderOrigin, request, withTimeout } from './provider';
import { signInPage } from './sign-in-page';
import { endedTokens } from './token-store';

/** Cached in memory, so that simultaneous changes aren't lost. */
let ended: Promise<Set<string>> | undefined;

function getEnded(): Promise<Set<string>> {
  ended ??= endedTokens.read().then(
    (tokens) => new Set(tokens),
    () => new Set<string>(),
  );
  return ended;
}

const save = (tokens: Set<string>) => endedTokens.write([...tokens]).catch(() => {});

async function revoke(token: string): Promise<void> {
  const { revocation_endpoint } = await findEndpoints();
  try {
    // The response is empty.
    const ignore = async () => {};
    if (revocation_endpoint) await request(revocation_endpoint, createForm({ token }), ignore);
    await withTimeout((signal) => signInPage.closeSession(getProviderOrigin(), signal));
  } catch (error) {
    // An error response would be the same the next time, so don't retry.
    const isDecided = error instanceof IdentityError && error.code !== undefined;
    if (!isDecided) throw error;
  }
}

/** Revokes the tokens of ended sessions at the identity provider. What fails is retried later. */
export async function revokeEnded(): Promise<void> {
  try {
    const tokens = await getEnded();
    for (const token of tokens) {
      await revoke(token);
      tokens.delete(token);
      await save(tokens);
    }
  } catch {
    // The device is offline, or the provider has failed. The next call tries again.
  }
}

/** Ends the session with this token, even if the provider can't be reached now. */
export async function endSession(token: string): Promise<void> {
  const tokens = await getEnded();
  tokens.add(token);
  await save(tokens);
  void revokeEnded();
}

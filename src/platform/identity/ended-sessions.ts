import { IdentityError } from './error';
import { createForm, findEndpoints, getProviderOrigin, request, withTimeout } from './provider';
import { signInPage } from './sign-in-page';
import { endedTokens } from './token-store';

/** Kept here as well, so that changes at the same time are not lost. */
let ended: Promise<Set<string>> | undefined;

function getEnded(): Promise<Set<string>> {
  ended ??= endedTokens.read().then(
    (tokens) => new Set(tokens),
    () => new Set<string>(),
  );
  return ended;
}

const keep = (tokens: Set<string>) => endedTokens.write([...tokens]).catch(() => {});

async function revoke(token: string): Promise<void> {
  const { revocation_endpoint } = await findEndpoints();
  try {
    // The response is empty.
    const ignore = async () => {};
    if (revocation_endpoint) await request(revocation_endpoint, createForm({ token }), ignore);
    await withTimeout((signal) => signInPage.closeSession(getProviderOrigin(), signal));
  } catch (error) {
    // A refusal would be the same the next time.
    const isDecided = error instanceof IdentityError && error.code !== undefined;
    if (!isDecided) throw error;
  }
}

/** Tells the provider which sessions are over. What it can't be told now is left for the next time. */
export async function revokeEnded(): Promise<void> {
  try {
    const tokens = await getEnded();
    for (const token of tokens) {
      await revoke(token);
      tokens.delete(token);
      await keep(tokens);
    }
  } catch {
    // There is no connection, or the provider is in trouble.
  }
}

/** Notes that the session with this token is over, whether or not the provider can hear of it. */
export async function endSession(token: string): Promise<void> {
  const tokens = await getEnded();
  tokens.add(token);
  await keep(tokens);
  void revokeEnded();
}

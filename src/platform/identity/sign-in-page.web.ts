import { createRefusal, IdentityError } from './error';
import type { SignInPage } from './types';

/** Name of the channel on which the provider's page hands over, and of the lock of who waits for it. */
const nameOf = (state: string) => `sign-in.${state}`;

/** How long a page without a word may take to say something after all. */
const silenceMs = 3_000;

/** Ends the session that the provider keeps in a cookie. */
async function closeSession(origin: string, signal: AbortSignal): Promise<void> {
  const address = `${origin}/api/v1/sessions/me`;
  const { ok, status } = await fetch(address, { method: 'DELETE', credentials: 'include', signal });
  // Mostly there is none.
  if (!ok && status !== 404) throw createRefusal(status);
}

export const signInPage: SignInPage = {
  // No page can come back to an app's scheme; it comes back to the app's own page.
  getRedirectUri: () => `${window.location.origin}/`,
  show({ address, state }) {
    const popup = window.open(address, '_blank', 'popup,width=480,height=720');
    if (!popup) throw new IdentityError({ errorSummary: 'The browser blocked the sign-in page.' });
    const name = nameOf(state);
    const answer = new Promise<URLSearchParams | undefined>((resolve) => {
      const channel = new BroadcastChannel(name);
      const finish = (query?: string) => {
        clearInterval(watch);
        channel.close();
        popup.close();
        resolve(query === undefined ? undefined : new URLSearchParams(query));
      };
      channel.onmessage = (event: MessageEvent<string>) => finish(event.data);
      // A provider of another origin makes its window look closed from here, so what counts is that
      // the user has come back to this one.
      const watch = setInterval(() => {
        if (popup.closed && document.hasFocus()) setTimeout(finish, 300);
      }, 1000);
    });
    return navigator.locks.request(name, () => answer);
  },
  async requestSilently({ address }, signal) {
    const { origin } = new URL(address);
    // While a browser has the last user's session, the provider passes over the session token of
    // this one.
    await closeSession(origin, signal);
    const frame = document.createElement('iframe');
    frame.hidden = true;
    frame.src = `${address}&response_mode=okta_post_message`;
    const listening = new AbortController();
    try {
      return await new Promise<URLSearchParams>((resolve, reject) => {
        const handleMessage = (message: MessageEvent) => {
          if (message.source !== frame.contentWindow || message.origin !== origin) return;
          resolve(new URLSearchParams(message.data));
        };
        window.addEventListener('message', handleMessage, listening);
        signal.addEventListener('abort', () => reject(signal.reason), listening);
        const fail = () =>
          reject(new IdentityError({ errorSummary: 'The provider said nothing.' }));
        frame.addEventListener('load', () => setTimeout(fail, silenceMs), listening);
        document.body.append(frame);
      });
    } finally {
      listening.abort();
      frame.remove();
    }
  },
  closeSession,
};

/** Whether this page is only the end of a sign-in, which it hands to the window that waits for it. */
export async function handOverSignIn(): Promise<boolean> {
  const fields = new URLSearchParams(window.location.search);
  const state = fields.get('state');
  if (!state || !(fields.has('code') || fields.has('error')) || !navigator.locks) return false;
  // Other addresses, such as a campaign's, have fields of these names too.
  const name = nameOf(state);
  const { held = [] } = await navigator.locks.query();
  if (!held.some((lock) => lock.name === name)) return false;
  new BroadcastChannel(name).postMessage(window.location.search);
  window.close();
  return true;
}

import { IdentityError } from './error';
import type { SignInPage } from './types';

const channelOf = (state: string) => new BroadcastChannel(`sign-in.${state}`);

export const signInPage: SignInPage = {
  // No page can come back to an app's scheme; it comes back to the app's own page.
  getRedirectUri: () => `${window.location.origin}/`,
  show({ address, state }) {
    const popup = window.open(address, '_blank', 'popup,width=480,height=720');
    if (!popup) throw new IdentityError({ errorSummary: 'The browser blocked the sign-in page.' });
    return new Promise((resolve) => {
      const channel = channelOf(state);
      const finish = (returned?: string) => {
        clearInterval(watch);
        channel.close();
        popup.close();
        resolve(returned);
      };
      channel.onmessage = (event: MessageEvent<string>) => finish(event.data);
      // A provider of another origin makes its window look closed from here, so what counts is that
      // the user has come back to this one.
      const watch = setInterval(() => {
        if (popup.closed && document.hasFocus()) setTimeout(finish, 300);
      }, 1000);
    });
  },
};

/** Whether this page is only the end of a sign-in, which it hands to the window that waits for it. */
export function handOverSignIn(): boolean {
  const fields = new URLSearchParams(window.location.search);
  const state = fields.get('state');
  if (!state || !(fields.has('code') || fields.has('error'))) return false;
  channelOf(state).postMessage(window.location.href);
  window.close();
  return true;
}

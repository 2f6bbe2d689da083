import { openAuthSessionAsync } from 'expo-web-browser';
import { createRefusal } from './error';
import type { SignInPage } from './types';

const readFields = (address: string) => new URLSearchParams(address.slice(address.indexOf('?')));

export const signInPage: SignInPage = {
  getRedirectUri: (configured) => configured,
  async show({ address, redirectUri, reuseSession }) {
    const result = await openAuthSessionAsync(address, redirectUri, {
      preferEphemeralSession: !reuseSession,
    });
    return result.type === 'success' ? readFields(result.url) : undefined;
  },
  async requestSilently({ address, redirectUri }, signal) {
    const { status, headers } = await fetch(address, {
      // With a cookie of the last user the provider would pass over the session token of this one.
      credentials: 'omit',
      // Only the app itself can open the address to which the provider redirects.
      redirect: 'manual',
      signal,
    });
    const returned = headers.get('location');
    if (returned?.startsWith(redirectUri)) return readFields(returned);
    throw createRefusal(status);
  },
  closeSession: async () => {},
};

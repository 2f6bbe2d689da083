import { openAuthSessionAsync } from 'expo-web-browser';
import type { SignInPage } from './types';

export const signInPage: SignInPage = {
  getRedirectUri: (configured) => configured,
  async show({ address, redirectUri, reuseSession }) {
    const result = await openAuthSessionAsync(address, redirectUri, {
      preferEphemeralSession: !reuseSession,
    });
    return result.type === 'success' ? result.url : undefined;
  },
};

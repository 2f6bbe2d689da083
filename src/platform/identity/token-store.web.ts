import { keyValueStorage } from '#/platform/key-value-storage';
import type { EndedTokens, KeptTokens, TokenStore } from './types';

// The fast store keeps these keys for the life of the tab only.
const key = 'identity.tokens';
const endedKey = 'identity.ended';

/** How long another tab may take to answer. */
const answerMs = 200;

function read(): KeptTokens | undefined {
  const text = keyValueStorage.getText(key);
  return text ? JSON.parse(text) : undefined;
}

const write = (tokens: KeptTokens) => keyValueStorage.set(key, JSON.stringify(tokens));

/** Which tokens a tab has, with or without the tokens themselves. */
type Message = Pick<KeptTokens, 'signInId' | 'expiresAt'> & Partial<KeptTokens>;

const hasTokens = (message: Message): message is KeptTokens => message.access_token !== undefined;

// A duplicated tab begins with the tokens of the first one, and each refresh token is good once.
// Whoever hears of older tokens from the same sign-in sends its own.
const otherTabs = new BroadcastChannel(key);
otherTabs.onmessage = ({ data }: MessageEvent<Message>) => {
  const own = read();
  if (!own?.signInId || own.signInId !== data.signInId) return;
  if (own.expiresAt > data.expiresAt) otherTabs.postMessage(own);
  else if (own.expiresAt < data.expiresAt && hasTokens(data)) write(data);
};

async function askOtherTabs({ signInId, expiresAt }: KeptTokens): Promise<void> {
  otherTabs.postMessage({ signInId, expiresAt });
  await new Promise((resolve) => setTimeout(resolve, answerMs));
}

export const tokenStore: TokenStore = {
  read: async () => read(),
  write: async (tokens) => write(tokens),
  remove: async () => keyValueStorage.remove(key),
  async renew(step) {
    // Only pages from a safe address have locks.
    if (!navigator.locks) return step();
    return navigator.locks.request(key, async () => {
      const former = read();
      if (former) await askOtherTabs(former);
      const result = await step();
      const renewed = read();
      if (renewed) otherTabs.postMessage(renewed);
      return result;
    });
  },
};

export const endedTokens: EndedTokens = {
  read: async () => JSON.parse(keyValueStorage.getText(endedKey) ?? '[]'),
  write: async (tokens) => keyValueStorage.set(endedKey, JSON.stringify(tokens)),
};

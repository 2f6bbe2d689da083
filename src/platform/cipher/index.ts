import {
  AESEncryptionKey,
  AESKeySize,
  AESSealedData,
  aesDecryptAsync,
  aesEncryptAsync,
} from 'expo-crypto';
import { secureStorage } from '#/platform/secure-storage';

export interface Cipher {
  encrypt(text: string): Promise<string>;
  /** Rejects for a text that was changed, or written with another key. */
  decrypt(text: string): Promise<string>;
}

const encoding = 'base64';

function createCipher(key: AESEncryptionKey): Cipher {
  return {
    async encrypt(text) {
      const sealed = await aesEncryptAsync(new TextEncoder().encode(text), key);
      return sealed.combined(encoding);
    },
    async decrypt(text) {
      const bytes = await aesDecryptAsync(AESSealedData.fromCombined(text), key);
      return new TextDecoder().decode(bytes);
    },
  };
}

/**
 * The cipher whose key has this name among the device's secrets; the key is made with the first use.
 * Null where the device keeps no secrets. Rejects while they can't be read: a new key would make
 * worthless what was written with the old one.
 */
export async function openCipher(keyName: string): Promise<Cipher | null> {
  if (!(await secureStorage.get(keyName))) {
    const made = await AESEncryptionKey.generate(AESKeySize.AES256);
    await secureStorage.set(keyName, await made.encoded(encoding));
  }
  const kept = await secureStorage.get(keyName);
  return kept ? createCipher(await AESEncryptionKey.import(kept, encoding)) : null;
}

import { getRandomBytes, randomUUID } from 'expo-crypto';

/** A random UUID, version 4. */
export const randomUuid = randomUUID;

/** Random bytes as hexadecimal text, two characters each. */
export function randomHex(byteCount: number): string {
  return Array.from(getRandomBytes(byteCount), (byte) => byte.toString(16).padStart(2, '0')).join(
    '',
  );
}

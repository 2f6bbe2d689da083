import { getRandomBytes, randomUUID } from 'expo-crypto';

export const randomUuid = randomUUID;

/** Returns random bytes as a hexadecimal string, two characters each. */
export function randomHex(byteCount: number): string {
  return Array.from(getRandomBytes(byteCount), (byte) => byte.toString(16).padStart(2, '0')).join(
    '',
  );
}

import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** Returns the hash under which a CDN keeps the response to this request for a suggested order. */
export function createHashCode(payload: unknown): string {
  return bytesToHex(sha256(utf8ToBytes(JSON.stringify(payload))));
}

import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/**
 * The smart-order service compares this hash to know whether its saved suggestion still matches the
 * request.
 */
export function createHashCode(payload: unknown): string {
  return bytesToHex(sha256(utf8ToBytes(JSON.stringify(payload))));
}

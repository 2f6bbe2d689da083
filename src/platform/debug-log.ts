export interface JournalEntry {
  service: 'push' | 'monitor' | 'session replay';
  operation: string;
  details: unknown[];
}

const longest = 200;

/**
 * What the services were told that have no library in this build. Nothing here was sent anywhere;
 * it can be read in the debugger.
 */
export const debugLog: JournalEntry[] = [];

export function logDebug(
  service: JournalEntry['service'],
  operation: string,
  ...details: unknown[]
): void {
  debugLog.push({ service, operation, details });
  if (debugLog.length > longest) debugLog.shift();
  if (__DEV__) console.debug(`[${service}] ${operation}`, ...details);
}

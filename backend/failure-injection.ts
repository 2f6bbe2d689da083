import { setTimeout as wait } from 'node:timers/promises';

/** A failure to inject into matching requests. */
export interface Fault {
  method?: string;
  /** Part of the address, such as "/orders". "*" matches any text. */
  path: string;
  /** Number of requests that fail. Without it, all do until the next reset. */
  times?: number;
  /** Milliseconds to wait before the response, or before the request is processed normally. */
  delay?: number;
  /** Holds the request until POST /__demo/release. */
  hold?: boolean;
  status?: number;
  errorCode?: string;
  /** Replaces the body with the error code. */
  body?: unknown;
  /** Closes the connection without a response. */
  drop?: boolean;
}

function matches(address: string, pattern: string): boolean {
  let position = 0;
  return pattern.split('*').every((part) => {
    const start = address.indexOf(part, position);
    position = start + part.length;
    return start >= 0;
  });
}

/** Returns the failure for this request, if there is one, and reduces its `times`. */
export function takeFault(faults: Fault[], method: string, address: string): Fault | undefined {
  const fault = faults.find(
    (candidate) =>
      (!candidate.method || candidate.method === method) && matches(address, candidate.path),
  );
  if (fault?.times !== undefined) {
    fault.times -= 1;
    if (fault.times <= 0) faults.splice(faults.indexOf(fault), 1);
  }
  return fault;
}

/** Waits as the failure requires. Adds a function to `heldCalls` that releases a held request. */
export async function waitFor({ delay, hold }: Fault, heldCalls: Set<() => void>): Promise<void> {
  if (delay) await wait(delay);
  if (hold) await new Promise<void>((resolve) => heldCalls.add(resolve));
}

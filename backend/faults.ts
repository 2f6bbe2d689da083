import { setTimeout as wait } from 'node:timers/promises';

/** What a chosen call does instead of its work. */
export interface Fault {
  method?: string;
  /** Part of the address, such as "/orders"; a "*" stands for any text between two parts. */
  path: string;
  /** How many calls it hits; absent means all until the next reset. */
  times?: number;
  /** Milliseconds to wait before the response, or before the call goes on as usual. */
  delay?: number;
  /** Nothing happens until POST /__demo/release. */
  hold?: boolean;
  status?: number;
  errorCode?: string;
  /** What is sent in place of the body with the error code. */
  body?: unknown;
  /** The connection ends without a response. */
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

/** The fault that hits this call, if there is one; its count goes down. */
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

/** Waits as the fault wants. Adds to `heldCalls` what lets a held call go on. */
export async function waitFor({ delay, hold }: Fault, heldCalls: Set<() => void>): Promise<void> {
  if (delay) await wait(delay);
  if (hold) await new Promise<void>((resolve) => heldCalls.add(resolve));
}

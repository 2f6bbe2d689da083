import assert from 'node:assert/strict';
import { setTimeout as pause } from 'node:timers/promises';

/**
 * Reads a value repeatedly until it is the expected one. The machine may be busy with other tests.
 */
export async function waitUntil<Value>(
  read: () => Promise<Value>,
  isRight: (value: Value) => boolean,
  problem: (value: Value) => string,
  timeoutMs = 60_000,
): Promise<Value> {
  const end = Date.now() + timeoutMs;
  let value = await read();
  while (!isRight(value)) {
    assert.ok(Date.now() < end, problem(value));
    await pause(50);
    value = await read();
  }
  return value;
}

import { current, type Draft } from '@reduxjs/toolkit';
import { isDeepEqual } from '#/utils/deep-equal';

/** Data that is loaded again unchanged stays the same object, so that no screen draws for it. */
export function replace<State extends object, Field extends keyof State>(
  state: State,
  field: Field,
  value: State[Field],
): void {
  if (!isDeepEqual(current(state as Draft<State>)[field], value)) state[field] = value;
}

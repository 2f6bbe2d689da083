import { current, type Draft } from '@reduxjs/toolkit';
import { isDeepEqual } from '#/utils/deep-equal';

/** Sets a field unless its value is equal, so that no screen renders for unchanged data. */
export function setIfChanged<State extends object, Field extends keyof State>(
  state: State,
  field: Field,
  value: State[Field],
): void {
  if (!isDeepEqual(current(state as Draft<State>)[field], value)) state[field] = value;
}

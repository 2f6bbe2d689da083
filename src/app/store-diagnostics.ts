import type { Middleware } from '@reduxjs/toolkit';
import type { RootState } from '#/state/root-state';

// For performance analysis: add this middleware to the Redux store by hand.

/** Number of actions that were dispatched. */
export const dispatchCount = { value: 0 };

export const dispatchCounterMiddleware: Middleware = () => (next) => (action) => {
  dispatchCount.value += 1;
  return next(action);
};

/** Size of each slice as JSON in kilobytes, and the total in bytes. */
export const sliceSizes = { slices: {} as Record<string, number | 'Error'>, total: 0 };

const countBytes = (slice: unknown) => new TextEncoder().encode(JSON.stringify(slice)).length;

function measure(state: object): void {
  sliceSizes.total = 0;
  for (const [name, slice] of Object.entries(state)) {
    try {
      const bytes = countBytes(slice);
      sliceSizes.total += bytes;
      sliceSizes.slices[name] = Math.round(bytes / 1024);
    } catch {
      sliceSizes.slices[name] = 'Error';
    }
  }
}

export const sizeLoggerMiddleware: Middleware<object, RootState> =
  ({ getState }) =>
  (next) =>
  (action) => {
    const result = next(action);
    measure(getState());
    return result;
  };

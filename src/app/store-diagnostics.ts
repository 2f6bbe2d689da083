import type { Middleware } from '@reduxjs/toolkit';
import type { RootState } from '#/state/root-state';

// For whoever looks for what makes the app slow: to be put into the store by hand.

/** How many actions have gone through the middleware. */
export const dispatchCount = { value: 0 };

export const dispatchCounterMiddleware: Middleware = () => (next) => (action) => {
  dispatchCount.value += 1;
  return next(action);
};

/** Kilobytes of each slice as text, and the bytes of all of them. */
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

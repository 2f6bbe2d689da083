import { type ReactNode, useDeferredValue } from 'react';

interface SecondStepProps {
  /** Keeps the place of the children until they are rendered. */
  fallback?: ReactNode;
  children: ReactNode;
}

/** Renders its children once the rest of the screen is there. */
export function DeferredContent({ fallback, children }: SecondStepProps) {
  return useDeferredValue(true, false) ? children : fallback;
}

import { type ReactNode, useDeferredValue } from 'react';

interface SecondStepProps {
  /** Keeps the place of the children until they are drawn. */
  fallback?: ReactNode;
  children: ReactNode;
}

/** Draws its children once the rest of the screen is there. */
export function SecondStep({ fallback, children }: SecondStepProps) {
  return useDeferredValue(true, false) ? children : fallback;
}

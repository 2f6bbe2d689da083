import { type ReactNode, Suspense, useDeferredValue } from 'react';

interface SecondStepProps {
  /** Keeps the place of the children until they are drawn. */
  fallback?: ReactNode;
  children: ReactNode;
}

/**
 * Draws its children once the rest of the screen is there. Their code may still be on its way: React
 * holds back all second steps together while a `Suspense` that is already drawn waits for code, so each
 * step brings a `Suspense` of its own.
 */
export function SecondStep({ fallback, children }: SecondStepProps) {
  const isRestDrawn = useDeferredValue(true, false);
  return isRestDrawn ? <Suspense fallback={fallback}>{children}</Suspense> : fallback;
}

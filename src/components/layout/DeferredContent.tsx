import { type ReactNode, useDeferredValue } from 'react';

interface DeferredContentProps {
  /** Shown until the children are rendered. */
  fallback?: ReactNode;
  children: ReactNode;
}

/** Renders its children once the rest of the screen is there. */
export function DeferredContent({ fallback, children }: DeferredContentProps) {
  return useDeferredValue(true, false) ? children : fallback;
}

import type { ReactNode } from 'react';

/** Browsers make space for the keyboard by themselves. */
export const KeyboardRoom = ({ children }: { children: ReactNode }) => children;

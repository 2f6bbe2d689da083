import type { ReactNode } from 'react';

/** A browser makes room for the keyboard by itself. */
export const KeyboardRoom = ({ children }: { children: ReactNode }) => children;

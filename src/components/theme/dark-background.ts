import { createContext } from 'react';

/**
 * True if controls are on the dark blue of a full-screen pop-up, where a blue button would be
 * invisible.
 */
export const DarkBackgroundContext = createContext(false);

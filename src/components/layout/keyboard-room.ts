import { createContext } from 'react';

/**
 * True if a parent component keeps the content clear of the keyboard already. Otherwise pages on
 * iOS scroll clear of it.
 */
export const KeyboardRoomContext = createContext(false);

import { createContext } from 'react';

/**
 * Whether something further up keeps the content clear of the keyboard already. Elsewhere an
 * iPhone's pages scroll clear of it.
 */
export const KeyboardRoomContext = createContext(false);

import { createContext } from 'react';

/** Whether the keyboard has its room already. Elsewhere an iPhone's pages scroll clear of it. */
export const KeyboardRoomContext = createContext(false);

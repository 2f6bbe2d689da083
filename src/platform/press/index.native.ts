import type { AfterPress } from './types';

/** On phones, pressing a button doesn't close the keyboard, so the layout doesn't move. */
export const afterPress: AfterPress = (step) => step();

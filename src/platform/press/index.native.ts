import type { AfterPress } from './types';

/** A press on a button leaves the keyboard, and with it the field, where they are. */
export const afterPress: AfterPress = (step) => step();

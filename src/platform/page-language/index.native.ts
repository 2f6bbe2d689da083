import type { ShowLanguage } from './types';

/** A phone's screen reader tells the language from the text. */
export const showLanguage: ShowLanguage = () => {};

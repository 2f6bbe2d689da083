import type { ShowLanguage } from './types';

/** Screen readers on phones recognise the language from the text. */
export const showLanguage: ShowLanguage = () => {};

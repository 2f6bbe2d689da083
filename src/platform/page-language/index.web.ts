import type { ShowLanguage } from './types';

export const showLanguage: ShowLanguage = (languageCode) => {
  document.documentElement.lang = languageCode.replace('_', '-');
};

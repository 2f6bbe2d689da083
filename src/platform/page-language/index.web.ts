import type { ShowLanguage } from './types';

export const showLanguage: ShowLanguage = (languageCode) => {
  document.documentElement.lang = languageCode.replace('_', '-');
  try {
    // The page needs it for the first requests of the next start (`public/index.html`).
    localStorage.setItem('language', languageCode);
  } catch {
    // This browser stores no data for the page.
  }
};

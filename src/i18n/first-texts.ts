/** A text of the app itself. Other languages show the English one. */
export interface OwnWording {
  en: string;
  es: string;
  ar: string;
}

/** What is shown while the code of a screen is loading, and `ownTexts` with it. */
export const firstTexts = {
  'error.load_failed': {
    en: 'We couldn’t load this.',
    es: 'No hemos podido cargar esto.',
    ar: 'تعذّر تحميل هذا المحتوى.',
  },
  'error.page_offline': {
    en: 'You’re offline. This page opens as soon as you’re connected again.',
    es: 'No tienes conexión. Esta página se abrirá en cuanto la recuperes.',
    ar: 'لا يوجد اتصال بالإنترنت. ستُفتح هذه الصفحة فور عودة الاتصال.',
  },
} satisfies Record<string, OwnWording>;

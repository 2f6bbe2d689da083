import { appState } from '#/platform/app-state';

type Texts = Readonly<Record<string, string>>;

/**
 * Titles by language. They are shown when the start has failed, so they can't come from a server.
 */
const titles: Texts = {
  en: 'Something went wrong',
  es: 'Algo salió mal',
  pt: 'Algo correu mal',
  tr: 'Bir sorun oluştu',
  ru: 'Что-то пошло не так',
  ro: 'Ceva nu a funcționat',
  pl: 'Coś poszło nie tak',
  th: 'เกิดข้อผิดพลาด',
  ar: 'حدث خطأ ما',
};

const subTitles: Texts = {
  en: 'We are working on it. Please try again later.',
  es: 'Estamos trabajando en ello. Inténtalo de nuevo más tarde.',
  pt: 'Estamos a trabalhar nisso. Tente novamente mais tarde.',
  tr: 'Üzerinde çalışıyoruz. Lütfen daha sonra tekrar deneyin.',
  ru: 'Мы уже работаем над этим. Попробуйте позже.',
  ro: 'Lucrăm la remedierea problemei. Încercați din nou mai târziu.',
  pl: 'Pracujemy nad tym. Spróbuj ponownie później.',
  th: 'เรากำลังแก้ไข โปรดลองอีกครั้งในภายหลัง',
  ar: 'نعمل على حل المشكلة. يرجى المحاولة لاحقًا.',
};

/** For Android, where the app can close itself. */
const closeTitles: Texts = {
  en: 'Close the app',
  es: 'Cerrar la app',
  pt: 'Fechar a aplicação',
  tr: 'Uygulamayı kapat',
  ru: 'Закрыть приложение',
  ro: 'Închide aplicația',
  pl: 'Zamknij aplikację',
  th: 'ปิดแอป',
  ar: 'إغلاق التطبيق',
};

const retryTitles: Texts = {
  en: 'Try again',
  es: 'Volver a intentar',
  pt: 'Tentar de novo',
  tr: 'Tekrar dene',
  ru: 'Повторить',
  ro: 'Încearcă din nou',
  pl: 'Spróbuj ponownie',
  th: 'ลองอีกครั้ง',
  ar: 'حاول مجددًا',
};

/** Codes can name a country as well: "es_MX". */
const reader = (texts: Texts) => (languageCode: string) => texts[languageCode.slice(0, 2)];

export const localTimeoutErrorPopupTranslation = {
  title: reader(titles),
  subTitle: reader(subTitles),
  buttonTitle: reader(appState.canEnd ? closeTitles : retryTitles),
};

import { Error as ErrorTexts, ToastType } from '#/constants';
import { useTranslate } from '#/i18n/use-translate';
import { useToast } from '../ui/use-toast';

/**
 * Returns the error handler for photos that can't be read. The most frequent reason is a format
 * that the browser doesn't support.
 */
export function usePhotoFailure() {
  const { translateTo } = useTranslate();
  const { showToast } = useToast();
  return (error: unknown): void => {
    console.warn('A photo could not be taken or read.', error);
    const title = translateTo(ErrorTexts.unreadable_photo);
    showToast({ type: ToastType.ERROR, customProps: { title } });
  };
}

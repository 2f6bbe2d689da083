import { Error as ErrorTexts, ToastType } from '#/constants';
import { useTranslate } from '#/i18n/use-translate';
import { useToast } from '../ui/use-toast';

/**
 * Gives what to do with the error of a photo that can't be had. Most often it is in a format that the
 * browser doesn't know.
 */
export function usePhotoFailure() {
  const { translateTo } = useTranslate();
  const { showToast } = useToast();
  return (error: unknown): void => {
    console.warn('No photo could be had.', error);
    const title = translateTo(ErrorTexts.unreadable_photo);
    showToast({ type: ToastType.ERROR, customProps: { title } });
  };
}

import { ToastType } from '#/constants';
import { useTranslate } from '#/i18n/use-translate';
import { useToast } from './use-toast';

/** Shows a toast for an error that no field or pop-up reports. */
export function useFailureToast() {
  const { ErrorTranslation } = useTranslate();
  const { showToast } = useToast();
  return () =>
    showToast({
      type: ToastType.ERROR,
      isOfScreen: true,
      customProps: { title: ErrorTranslation.something_went_wrong },
    });
}

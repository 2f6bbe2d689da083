import { ToastType } from '#/constants';
import { useTranslate } from '#/i18n/use-translate';
import { useToast } from './use-toast';

/** Says that something was not done, where no field or pop-up says it. */
export function useFailureToast() {
  const { ErrorTranslation } = useTranslate();
  const { showToast } = useToast();
  return () =>
    showToast({
      type: ToastType.ERROR,
      customProps: { title: ErrorTranslation.something_went_wrong },
    });
}

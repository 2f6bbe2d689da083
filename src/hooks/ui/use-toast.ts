import type { ToastInput } from '#/components/popups/toast/ToastBanner';
import { useTranslate } from '#/i18n/use-translate';
import { toastHost } from './toast-host';

export interface ToastOptions {
  /** One of `ToastType`; it chooses the look and the usual texts. */
  type: string;
  /** Texts and looks that win over the usual ones. */
  customProps?: Partial<ToastInput>;
  /** False keeps the toast until it is closed or replaced. */
  autoHide?: boolean;
  onShow?: () => void;
}

/** Short notices at the top of the screen. */
export function useToast() {
  // This table knows the texts of the games by short names and answers for all others as well.
  const { GamesViewTranslation: translate } = useTranslate();
  const showToast = ({ customProps, ...options }: ToastOptions): void =>
    toastHost.show({ ...options, props: { translate, ...customProps } });
  return { showToast, hideToast: toastHost.hide };
}

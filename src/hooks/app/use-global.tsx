import { useTranslate } from '#/i18n/use-translate';
import { showAlert } from '#/platform/alert';
import { links } from '#/platform/links';
import {
  apiLoadingStart,
  apiLoadingStop,
  handleIsStoreChangedAction,
} from '#/state/global/actions';
import { useAppStore } from '#/state/hooks';

const tryToOpen = (address: string): Promise<boolean> =>
  links.open(address).then(
    () => true,
    () => false,
  );

/** The app-wide loader, and functions that open other apps. */
export function useGlobal() {
  const store = useAppStore();
  const { Translate } = useTranslate();

  /** Opens the first of the two addresses that this device can open. */
  const handleOpenUrl = async (url?: string | null, fallback?: string | null): Promise<void> => {
    if (url && (await links.canOpen(url).catch(() => false)) && (await tryToOpen(url))) return;
    if (fallback && (await tryToOpen(fallback))) return;
    showAlert(
      Translate.Helpline_external_link_failure_title,
      Translate.Helpline_external_link_failure_message,
    );
  };

  return {
    handleLoadingStart: () => store.dispatch(apiLoadingStart()),
    handleLoadingStop: () => store.dispatch(apiLoadingStop()),
    onPressMobileNumberClick(number?: string | null): void {
      if (number) void tryToOpen(`tel:${number.replace(/[- ()]/g, '')}`);
    },
    /** Removes the data of the previous store from the global state. Not used by the app. */
    handleStoreChanged: (data?: unknown) => {
      store.dispatch(handleIsStoreChangedAction({ data }));
    },
    handleOpenUrl,
    onEmailClick(link?: string | null): void {
      if (link) void tryToOpen(link);
    },
  };
}

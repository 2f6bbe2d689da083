import { type ReactNode, useMemo, useState } from 'react';
import { environment } from '#/api/environment';
import { getTranslationObject, getTranslationValue } from '#/i18n/lookup';
import { useTranslate } from '#/i18n/use-translate';
import { showAlert } from '#/platform/alert';
import { links } from '#/platform/links';
import {
  apiLoadingStart,
  apiLoadingStop,
  handleIsStoreChangedAction,
} from '#/state/global/actions';
import { useAppSelector, useAppStore } from '#/state/hooks';
import { selectIsLoading } from '#/state/selectors';
import { parseBoldMessageTemplateUtil } from '#/utils/targets/messages';

/** Re-renders a list row only if its item changes. */
function UseMemoFlatListRenderItem({ item, children }: { item: unknown; children: ReactNode }) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: only depends on the item, by design
  return useMemo(() => children, [item]);
}

const tryToOpen = (address: string): Promise<boolean> =>
  links.open(address).then(
    () => true,
    () => false,
  );

/** The app-wide loader, texts by their keys, and functions that open other apps. */
export function useGlobal() {
  const store = useAppStore();
  const { Translate } = useTranslate();
  const loading = useAppSelector(selectIsLoading);
  const [imagePickerVisible, setImagePickerVisible] = useState(false);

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
    loading,
    handleLoadingStart: () => store.dispatch(apiLoadingStart()),
    handleLoadingStop: () => store.dispatch(apiLoadingStop()),
    imagePickerVisible,
    setImagePickerVisible,
    parseBoldMessageTemplate: parseBoldMessageTemplateUtil,
    UseMemoFlatListRenderItem,
    onPressMobileNumberClick(number?: string | null): void {
      if (number) void tryToOpen(`tel:${number.replace(/[- ()]/g, '')}`);
    },
    /** Returns the text whose key is `placeHolder`; `endsWith` can add a last part to the key. */
    handleTranslation(request: { placeHolder?: string; endsWith?: string }): string {
      const { currentLanguage, translation } = store.getState().global;
      return getTranslationValue({
        ...request,
        currentLanguage,
        allTransData: translation,
        site_id: environment.API_SITE_ID,
      });
    },
    fetchTranslationObject: (key: string) =>
      getTranslationObject(store.getState().global.translation, key, environment.API_SITE_ID) ??
      null,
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

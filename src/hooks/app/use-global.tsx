import { memo, type ReactNode, useState } from 'react';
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
const UseMemoFlatListRenderItem = memo(
  ({ children }: { item: unknown; children: ReactNode }) => children,
  (previous, next) => previous.item === next.item,
);

const tryToOpen = (address: string): Promise<boolean> =>
  links.open(address).then(
    () => true,
    () => false,
  );

/** The app-wide loader, texts by their keys, and functions that open other apps. */
export function useGlobal() {
  const store = useAppStore();
  const { Translate, translateToWithOption, fetchTranslationObject } = useTranslate();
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
    handleLoadingStart: () => store.dispatch(apiLoadingStart()),
    handleLoadingStop: () => store.dispatch(apiLoadingStop()),
    onPressMobileNumberClick(number?: string | null): void {
      if (number) void tryToOpen(`tel:${number.replace(/[- ()]/g, '')}`);
    },
    /** Removes the data of the previous store from the global state. */
    handleStoreChanged: (data?: unknown) => {
      store.dispatch(handleIsStoreChangedAction({ data }));
    },
    handleOpenUrl,
    onEmailClick(link?: string | null): void {
      if (link) void tryToOpen(link);
    },

    loading,
    imagePickerVisible,
    setImagePickerVisible,
    parseBoldMessageTemplate: parseBoldMessageTemplateUtil,
    UseMemoFlatListRenderItem,
    /** Returns the text whose key is `placeHolder`; `endsWith` can add a last part to the key. */
    handleTranslation: ({ placeHolder, endsWith }: { placeHolder?: string; endsWith?: string }) =>
      translateToWithOption(placeHolder)({ endsWith }),
    fetchTranslationObject: (key: string) => fetchTranslationObject(key) ?? null,
  };
}

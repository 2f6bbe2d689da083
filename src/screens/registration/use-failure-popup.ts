import { useTranslate } from '#/i18n/use-translate';
import { getAPIErrorMessages } from '#/utils/api-responses';
import { invokeAsync } from '#/utils/deferred';
import type { RegistrationStates } from './registration-state';

/** A pop-up comes when the loader over the app has gone. */
export const popupDelay = 500;

/** Tells in a pop-up why a registration doesn't go on. */
export function useFailurePopup({ update }: RegistrationStates) {
  const { translateTo } = useTranslate();

  /** The code is empty when nobody has judged what was typed. Returns the title of the pop-up. */
  return async (errorCode: string): Promise<string> => {
    const texts = await getAPIErrorMessages(errorCode);
    const errorTitle = translateTo(texts.errorTitle);
    const errorDescription = translateTo(texts.errorDescription);
    update({ errorObj: { errorCode, errorTitle, errorDescription } });
    invokeAsync(() => update({ showCodeFailure: true }), popupDelay);
    return errorTitle;
  };
}

export type ShowFailure = ReturnType<typeof useFailurePopup>;

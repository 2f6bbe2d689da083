import { useTranslate } from '#/i18n/use-translate';
import { getAPIErrorMessages } from '#/utils/api-responses';
import { invokeAsync } from '#/utils/deferred';
import type { RegistrationStates } from './registration-state';

/** Milliseconds until the loader has closed, since a pop-up can only open after that. */
export const popupDelayMs = 500;

export function useFailurePopup({ update }: RegistrationStates) {
  const { translateTo } = useTranslate();

  /** The code is empty if the input wasn't checked. Resolves to the title of the pop-up. */
  return async (errorCode: string): Promise<string> => {
    const texts = await getAPIErrorMessages(errorCode);
    const errorTitle = translateTo(texts.errorTitle);
    const errorDescription = translateTo(texts.errorDescription);
    update({ errorObj: { errorCode, errorTitle, errorDescription } });
    invokeAsync(() => update({ showCodeFailure: true }), popupDelayMs);
    return errorTitle;
  };
}

export type ShowFailure = ReturnType<typeof useFailurePopup>;

import { getCodeMark } from '#/design-system/direction-mark';
import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useGlobal } from '#/hooks/app/use-global';
import { useTranslate } from '#/i18n/use-translate';

/** The country's helpline, for everything that shows its number or its hours, or calls it. */
export function useHelpline() {
  const { Translate } = useTranslate();
  const { isPhoneNumberWithExtension } = useLocalFeatureFlag();
  const { onPressMobileNumberClick } = useGlobal();
  const { Helpline_extension, Helpline_number, Helpline_title } = Translate;
  const number = isPhoneNumberWithExtension
    ? `${Helpline_number} ${Helpline_extension}`
    : Helpline_number;
  return {
    number,
    titleWithNumber: `${Helpline_title} ${getCodeMark()}${number}`,
    hours: Translate.Helpline_text_time,
    call: () => onPressMobileNumberClick(Helpline_number),
  };
}

import { ButtonRightArrow } from '#/components/buttons/ButtonRightArrow';
import { useTranslate } from '#/i18n/use-translate';

export function RegisterNow({ onPress }: { onPress: () => void }) {
  const { Translate } = useTranslate();
  return (
    <ButtonRightArrow
      title={Translate.WelcomeView_register_now_button_label}
      onPress={() => onPress()}
      touchableOpacityTestID="btn_register_now"
    />
  );
}

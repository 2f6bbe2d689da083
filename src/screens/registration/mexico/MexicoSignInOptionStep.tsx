import { useState } from 'react';
import { View } from 'react-native';
import { ButtonRightArrow } from '#/components/buttons/ButtonRightArrow';
import { entryStyles } from '#/components/sign-in/entry-styles';
import { SocialSignInButton } from '#/components/sign-in/fields/SocialSignInButton';
import { SignInOption, SocialSignInButtonIconType } from '#/constants';
import { useFeatureFlagHook, useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useTranslate } from '#/i18n/use-translate';
import { MexicoFrame } from './MexicoFrame';
import { MexicoRegistrationStep, type SignInChoice } from './mexico-data';

interface Props {
  /** The previous choice of a user who has come back to this step. */
  signInOption?: SignInChoice;
  onNextStep: (choice: SignInChoice) => void;
  onBack: () => void;
}

/**
 * Asks how the new user wants to sign in. In the new design the first press opens the next step.
 */
export function MexicoSignInOptionStep({ signInOption, onNextStep, onBack }: Props) {
  const { Translate } = useTranslate();
  const { isNewDesignEnabledMexico: isNew } = useGBFeatureFlagHook();
  const { Registration_EnableGoogleSignIn: isGoogleEnabled } = useFeatureFlagHook();
  const [chosen, setChosen] = useState(signInOption);

  const options = [
    {
      option: SignInOption.PHONE,
      text: Translate.MexicoRegistrationView_register_phone_button,
      iconType: SocialSignInButtonIconType.PHONE,
    },
    {
      option: SignInOption.EMAIL,
      text: Translate.MexicoRegistrationView_register_email_button,
      iconType: SocialSignInButtonIconType.EMAIL,
    },
    {
      option: SignInOption.GOOGLE,
      text: Translate.MexicoRegistrationView_register_google_button,
      iconType: SocialSignInButtonIconType.GOOGLE,
    },
  ];

  return (
    <MexicoFrame
      step={MexicoRegistrationStep.WELCOME}
      subTitle={Translate.MexicoRegistrationView_welcome_header_subtitle}
      onBack={onBack}
    >
      <View style={entryStyles.form}>
        {options
          .filter(({ option }) => option !== SignInOption.GOOGLE || isGoogleEnabled)
          .map(({ option, ...buttonProps }) => (
            <SocialSignInButton
              key={option}
              {...buttonProps}
              isSelected={option === chosen}
              onPress={() => (isNew ? onNextStep(option) : setChosen(option))}
              testID={`btn_register_${buttonProps.iconType}`}
            />
          ))}
      </View>
      {!isNew && (
        <ButtonRightArrow
          title={Translate.MexicoRegistrationView_next_step_button}
          disabled={!chosen}
          onPress={() => chosen && onNextStep(chosen)}
          touchableOpacityTestID="btn_mexico_next"
        />
      )}
    </MexicoFrame>
  );
}

import type { ReactNode } from 'react';
import { View } from 'react-native';
import { environment } from '#/api/environment';
import { entryStyles } from '#/components/sign-in/entry-styles';
import { PhoneField } from '#/components/sign-in/fields/PhoneField';
import { getPhoneRules } from '#/components/sign-in/fields/phone-rules';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useTranslate } from '#/i18n/use-translate';
import { LoginFrame } from './LoginFrame';
import { PasswordSection } from './PasswordSection';
import { useLoginAuth } from './use-login-auth';
import { type LoginFormOptions, useLoginForm } from './use-login-form';

interface Props extends Omit<LoginFormOptions, 'wrongEmailCredentials'> {
  phonePlaceholder: string;
  /** Instructions that are always visible below the field. */
  phoneInstructions?: string | false;
  hidesEyeIfEmpty?: boolean;
  /** Renders an icon before each error message. */
  isShowErrorIcon?: boolean;
  /** Rendered at the end of the form. */
  children?: ReactNode;
}

export function PhoneLogin({
  phonePlaceholder,
  phoneInstructions,
  hidesEyeIfEmpty,
  isShowErrorIcon = false,
  children,
  ...refusal
}: Props) {
  const { Translate } = useTranslate();
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const { isPhoneNumberStartWith9AndLength10Digit: hasHint } = getPhoneRules(
    environment.API_SITE_ID,
  );
  const auth = useLoginAuth();
  const form = useLoginForm(auth, refusal);
  return (
    <LoginFrame auth={auth}>
      <View style={entryStyles.form}>
        <PhoneField
          control={form.control}
          name="mobile"
          title={Translate.Authentication_mobile_label}
          placeholder={phonePlaceholder}
          standingInstructions={phoneInstructions}
          // The hint tells what to type.
          messages={hasHint ? { phoneRequired: '' } : undefined}
          isShowErrorIcon={isShowErrorIcon}
          // The classic field has the error icon in this place, which empties it too.
          showClearIcon={isShowErrorIcon && isNewDesignEnabled && !!form.formState.errors.mobile}
          autoFocus
          onChangeText={form.onTypePhone}
          onFocus={() => form.onFocus('mobile')}
          onSubmitEditing={() => form.setFocus('password')}
          onErrorIconClick={() => form.clear('mobile')}
          testID="txt_input_field_phone"
        />
        <PasswordSection
          auth={auth}
          form={form}
          hidesEyeIfEmpty={hidesEyeIfEmpty}
          isShowErrorIcon={isShowErrorIcon}
          forgotLinkTestID="forgot_pwd_link"
        />
        {children}
      </View>
    </LoginFrame>
  );
}

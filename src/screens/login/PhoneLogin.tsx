import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTranslate } from '#/i18n/use-translate';
import { entryStyles } from './entry-styles';
import { PhoneField } from './fields/PhoneField';
import { LoginFrame } from './LoginFrame';
import { PasswordSection } from './PasswordSection';
import { useLoginAuth } from './use-login-auth';
import { type LoginFormOptions, useLoginForm } from './use-login-form';

interface Props
  extends Pick<LoginFormOptions, 'wrongCredentials' | 'emptiesPassword' | 'getRememberMe'> {
  phonePlaceholder: string;
  /** Instructions that are always visible below the field. */
  phoneInstructions?: string | false;
  hidesEyeIfEmpty?: boolean;
  /** Rendered at the end of the form. */
  children?: ReactNode;
}

export function PhoneLogin({
  phonePlaceholder,
  phoneInstructions,
  hidesEyeIfEmpty,
  children,
  ...refusal
}: Props) {
  const { Translate } = useTranslate();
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
          autoFocus
          onChangeText={form.onType}
          onFocus={form.onFocusPhone}
          onSubmitEditing={() => form.setFocus('password')}
          onErrorIconClick={() => form.clear('mobile')}
          testID="txt_input_field_phone"
        />
        <PasswordSection
          auth={auth}
          form={form}
          hidesEyeIfEmpty={hidesEyeIfEmpty}
          forgotLinkTestID="forgot_pwd_link"
        />
        {children}
      </View>
    </LoginFrame>
  );
}

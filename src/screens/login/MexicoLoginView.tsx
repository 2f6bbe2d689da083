import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/display/Text';
import { entryStyles } from '#/components/sign-in/entry-styles';
import { PhoneField } from '#/components/sign-in/fields/PhoneField';
import { SocialSignInButton } from '#/components/sign-in/fields/SocialSignInButton';
import { EmailInputField } from '#/components/sign-in/fields/sign-in-fields';
import { color, theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { LoginType, SocialSignInButtonIconType } from '#/constants';
import { useFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import {
  alphaNumericWithSpecialCharRegex,
  emailRegex,
  onlyNumberRegex,
} from '#/hooks/forms/validation';
import { useTranslate } from '#/i18n/use-translate';
import { centeredRow, widthPercent } from '#/utils/viewport';
import { LoginFrame } from './LoginFrame';
import { PasswordSection } from './PasswordSection';
import { TroubleLogin } from './TroubleLogin';
import { type LoginAuth, useLoginAuth } from './use-login-auth';
import { type LoginForm, useLoginForm } from './use-login-form';

const phoneLength = 10;
const maxEmailLength = 254;

/** Signs in by phone number, by e-mail address, or with an account at another provider. */
export function MexicoLoginView() {
  const { Translate } = useTranslate();
  const auth = useLoginAuth();
  const form = useLoginForm(auth, {
    wrongCredentials: Translate.Authentication_number_password_wrong_error,
    wrongEmailCredentials: Translate.Authentication_email_password_wrong_error,
    getRememberMe: (text, wasTicked) => wasTicked || text !== '',
  });
  return (
    <LoginFrame auth={auth}>
      <View style={entryStyles.form}>
        <UserField auth={auth} form={form} />
        <PasswordSection auth={auth} form={form} />
        <OtherWays auth={auth} form={form} />
        <TroubleLogin />
      </View>
    </LoginFrame>
  );
}

interface PartProps {
  auth: LoginAuth;
  form: LoginForm;
}

/** Field for the phone number or address that the user signs in with. */
function UserField({ auth, form }: PartProps) {
  const { Translate, ValidationTranslation: messages } = useTranslate();
  const { defaultType, state } = auth;
  const isEmail = state.loginTypeSelected === LoginType.Email;
  const goOn = () => form.setFocus('password');

  /** A phone number or an e-mail address. */
  const validate = (value: string): true | string => {
    if (onlyNumberRegex.test(value)) {
      return value.length === phoneLength || Translate.MexicoLoginView_phone_number_length;
    }
    // Only the server judges a text with other characters.
    const hasOtherCharacters = !alphaNumericWithSpecialCharRegex.test(value);
    return hasOtherCharacters || emailRegex.test(value) || Translate.MexicoLoginView_invalid_email;
  };

  if (defaultType === LoginType.PhoneEmail) {
    return (
      <EmailInputField
        control={form.control}
        name="mobile"
        content="userName"
        rules={{ required: Translate.MexicoLoginView_field_required, validate }}
        title={Translate.Authentication_mobile_email_label}
        placeholder={Translate.MexicoLoginView_enter_phone_email_placeholder}
        onChangeText={form.onType}
        onSubmitEditing={goOn}
        onErrorIconClick={() => form.clear('mobile')}
        testID="txt_input_field_phone_email"
      />
    );
  }
  if (isEmail) {
    return (
      <EmailInputField
        control={form.control}
        name="email"
        rules={{
          required: messages.emailRequired,
          pattern: { value: emailRegex, message: messages.emailInvalid },
        }}
        title={Translate.MexicoLoginView_email_label}
        placeholder={Translate.MexicoLoginView_enter_email_placeholder}
        length={maxEmailLength}
        onChangeText={form.clearRejection}
        onSubmitEditing={goOn}
        onErrorIconClick={() => form.clear('email')}
        testID="txt_input_field_email"
      />
    );
  }
  return (
    <PhoneField
      control={form.control}
      name="mobile"
      title={Translate.Authentication_mobile_label}
      placeholder={Translate.MexicoLoginView_enter_phone_number_placeholder}
      onChangeText={form.clearRejection}
      onSubmitEditing={goOn}
      onErrorIconClick={() => form.clear('mobile')}
      testID="txt_input_field_phone"
    />
  );
}

/** The other sign-in methods, besides the one of the form. */
function OtherWays({ auth, form }: PartProps) {
  const { Translate } = useTranslate();
  const { Config_OktaGoogleIdpForLogin: google } = useFeatureFlagHook();
  const { state, update, defaultType } = auth;
  const isEmail = state.loginTypeSelected === LoginType.Email;
  if (defaultType === LoginType.PhoneEmail && !google) return null;
  const choose = (loginTypeSelected: typeof state.loginTypeSelected) => {
    form.onChoose(loginTypeSelected);
    update({ loginTypeSelected });
  };
  return (
    <View style={styles.ways}>
      <View style={styles.divider}>
        <View style={styles.line} />
        <Text style={styles.dividerText}>{Translate.MexicoLoginView_or_login_with_lvl}</Text>
        <View style={styles.line} />
      </View>
      {defaultType === LoginType.Phone && !isEmail && (
        <SocialSignInButton
          iconType={SocialSignInButtonIconType.EMAIL}
          text={Translate.MexicoLoginView_email_label}
          onPress={() => choose(LoginType.Email)}
          testID="email-sign-button"
        />
      )}
      {isEmail && (
        <SocialSignInButton
          iconType={SocialSignInButtonIconType.PHONE}
          text={Translate.Authentication_mobile_label}
          onPress={() => choose(LoginType.Phone)}
          testID="phone-sign-button"
        />
      )}
      {!!google && (
        <SocialSignInButton
          iconType={SocialSignInButtonIconType.GOOGLE}
          text={Translate.MexicoLoginView_signin_with_google_button}
          isSelected={state.loginTypeSelected === LoginType.Google}
          onPress={() => choose(LoginType.Google)}
          testID="google-sign-button"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  ways: { gap: widthPercent(3), marginTop: widthPercent(2) },
  divider: { ...centeredRow, gap: widthPercent(3) },
  line: { flex: 1, height: 1, backgroundColor: color._D9DCDE },
  dividerText: typography('SourceSansProRegular', 3.8, theme.LABLE_COLOR),
});

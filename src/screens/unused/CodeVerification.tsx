import { StyleSheet, View } from 'react-native';
import { CodeForm } from '#/components/sign-in/codes/CodeEntry';
import { FormHeading } from '#/components/sign-in/FormHeading';
import type { FormEnd } from '#/hooks/forms/use-form-submission';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/viewport';

interface Props {
  /** The user's phone number, with most of it hidden. */
  userMaskedPhone: string;
  onVerify: (values: { code: string }) => Promise<FormEnd>;
  /** Resolves to true if another code was sent. */
  onPressResendCode: () => Promise<boolean>;
  onPressEmailVerify?: () => void;
  isEmailFlowVisible?: boolean;
}

/** Page that verifies a phone number with a code from a text message. */
export function CodeVerification({
  userMaskedPhone,
  onVerify,
  onPressResendCode,
  onPressEmailVerify,
  isEmailFlowVisible = false,
}: Props) {
  const { Translate } = useTranslate();
  const { Authentication_comfirmation_code_info: sentTo } = Translate;
  return (
    <View style={styles.form} testID="vw_code_verification">
      <FormHeading
        title={Translate.Authentication_verify_number_label}
        subTitle={`${sentTo} +${userMaskedPhone}. ${Translate.Authentication_comfirmation_code_info_title}`}
      />
      <CodeForm
        onSubmit={(code) => onVerify({ code })}
        onResend={onPressResendCode}
        onPressEmailVerify={isEmailFlowVisible ? onPressEmailVerify : undefined}
      />
    </View>
  );
}

const styles = StyleSheet.create({ form: { gap: widthPercent(4) } });

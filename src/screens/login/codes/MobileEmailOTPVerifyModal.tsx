import { StyleSheet } from 'react-native';
import { PopupWindow } from '#/components/kit/PopupWindow';
import { useCloseInBackground } from '#/components/kit/use-close-in-background';
import { OTPFlowType } from '#/constants';
import type { FormEnd } from '#/hooks/forms/use-form-submission';
import { useCodeChecks } from '#/hooks/login/code-checks';
import { useTranslate } from '#/i18n/use-translate';
import { getMessageFromTemplate, maskCharacter } from '#/utils/texts';
import { EntryFrame } from '../EntryFrame';
import { EmailVerify } from './EmailVerify';
import type { CodeStep } from './MobileVerify';
import { VerifyRequestCode } from './VerifyRequestCode';

type Step = Omit<CodeStep, 'check' | 'description'>;

interface Props {
  phoneNumber: string;
  phone: Step;
  /** The e-mail address is asked for, or proved, over everything else. */
  isEmailVerification: boolean;
  email: Step;
  userEmail: string;
  onEmailVerification: (values: { email: string }) => Promise<FormEnd>;
  onBackClick: () => void;
  enableAppStatesBackgroundHandling?: boolean;
}

/** The check before a reward is redeemed: by phone, or by e-mail for who has no phone at hand. */
export function MobileEmailOTPVerifyModal({
  phoneNumber,
  phone,
  isEmailVerification,
  email,
  userEmail,
  onEmailVerification,
  onBackClick,
  enableAppStatesBackgroundHandling = false,
}: Props) {
  const { Translate } = useTranslate();
  const { createPhoneCheck, createEmailCheck } = useCodeChecks();
  useCloseInBackground(
    isEmailVerification,
    enableAppStatesBackgroundHandling ? onBackClick : undefined,
  );
  const user = { mobile: phoneNumber, otpFlowType: OTPFlowType.Redemption };
  return (
    <>
      <VerifyRequestCode
        {...phone}
        check={createPhoneCheck(user)}
        headerLabel={Translate.Authentication_Verify_phone_number_heading}
        description={getMessageFromTemplate(
          Translate.Authentication_default_number_confirmation_code_info,
          { phone: maskCharacter(phoneNumber, 'X', 3) },
        )}
        submitBtnTitle={Translate.Authentication_verify_button_label}
      />
      {isEmailVerification && (
        <PopupWindow onRequestClose={onBackClick} style={styles.full} testID="overlay_rn_modal">
          <EntryFrame title={Translate.EmailVerify_header} onBack={onBackClick}>
            <EmailVerify
              onEmailVerification={onEmailVerification}
              code={{
                ...email,
                check: createEmailCheck({ ...user, email: userEmail }),
                description: getMessageFromTemplate(
                  Translate.Authentication_default_email_confirmation_code_info,
                  { phone: userEmail },
                ),
              }}
            />
          </EntryFrame>
        </PopupWindow>
      )}
    </>
  );
}

const styles = StyleSheet.create({ full: { flex: 1 } });

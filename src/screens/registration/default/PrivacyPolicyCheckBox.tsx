import { View } from 'react-native';
import { CheckBox } from '#/components/inputs/CheckBox';
import { ContentTag } from '#/constants';
import { useTranslate } from '#/i18n/use-translate';
import type { StepProps } from '../registration';
import { BoxError } from './BoxError';

/** Box for the privacy policy, in countries that want it read before the user types the first number. */
export function PrivacyPolicyCheckBox({ registration }: StepProps) {
  const { Translate } = useTranslate();
  const { rules, states, OpenHTMLScreen } = registration;
  const { isCheckedPrivacyPolicy, privacyNoticeError } = states.state;
  if (!rules.isPrivacyPolicyCheckboxVisible) return null;
  const toggle = () =>
    states.update({ isCheckedPrivacyPolicy: !isCheckedPrivacyPolicy, privacyNoticeError: false });
  return (
    <View>
      <CheckBox
        value={isCheckedPrivacyPolicy}
        onPress={toggle}
        onTextPress={toggle}
        checkboxError={privacyNoticeError}
        title={Translate.registrationView_registration_store_data_protection_checkbox_first}
        subTitle={Translate.registrationView_privacy_policy}
        onSubtitlePress={() => OpenHTMLScreen(false, ContentTag.LEGAL_POLICY_ID)}
        inlineSubtitleWithHyperLink
        testID="cb_privacy_policy"
      />
      <BoxError
        isError={privacyNoticeError}
        errorMessage={Translate.Error_data_privacy_policy_warning_message}
      />
    </View>
  );
}

/** Returns true if the first step can't continue because the box isn't ticked. */
export const isPrivacyPolicyMissing = ({ rules, states }: StepProps['registration']): boolean =>
  rules.isPrivacyPolicyCheckboxVisible && !states.state.isCheckedPrivacyPolicy;

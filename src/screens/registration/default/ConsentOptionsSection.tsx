import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/display/Text';
import { CheckBox } from '#/components/inputs/CheckBox';
import { theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { ContentTag } from '#/constants';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/viewport';
import type { StepProps } from '../registration';
import type { NotificationConsent } from '../registration-state';

/**
 * Returns the consents after a press on one box. The state of the box for all follows from the
 * others.
 */
function changeConsent(
  consent: NotificationConsent,
  type: keyof NotificationConsent,
): NotificationConsent {
  const isOn = !consent[type];
  if (type === 'selectAll') {
    return { selectAll: isOn, pushNotification: isOn, smsNotification: isOn };
  }
  const changed = { ...consent, [type]: isOn };
  return { ...changed, selectAll: changed.pushNotification && changed.smsNotification };
}

/** Asks through which channels the user wants to be informed of promotions. All are optional. */
export function ConsentOptionsSection({ registration }: StepProps) {
  const { Translate } = useTranslate();
  const { rules, states, onLinkPress } = registration;
  const { consent } = states.state;
  if (!rules.isConsentShow) return null;

  const titles: Record<keyof NotificationConsent, string> = {
    selectAll: Translate.registrationView_registration_consent_info,
    pushNotification: Translate.registrationView_registration_push_notification_consent,
    smsNotification: Translate.registrationView_registration_SMS_notification_consent,
  };
  const types = Object.keys(titles) as (keyof NotificationConsent)[];
  return (
    <View testID="vw_consent_options">
      {types.map((type) => {
        const toggle = () => states.update({ consent: changeConsent(consent, type) });
        return (
          <CheckBox
            key={type}
            value={consent[type]}
            onPress={toggle}
            onTextPress={toggle}
            title={titles[type]}
            containerStyle={type !== 'selectAll' && styles.single}
            testID={`cb_${type}`}
          />
        );
      })}
      <Text style={styles.note}>{Translate.RegistrationView_registration_consent_withdraw}</Text>
      <Text style={styles.note}>
        {`${Translate.registrationView_registration_consent_desc} `}
        <Text
          isLink
          onPress={() => onLinkPress(ContentTag.PRIVACY_POLICY_NOTE)}
          style={styles.link}
          testID="txt_consent_link"
        >
          {Translate.registrationView_registration_consent_link_text}
        </Text>
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  single: { marginStart: widthPercent(6) },
  note: {
    marginTop: widthPercent(2),
    ...typography('NotoSansRegular', [3.5, 5.5], theme.LABLE_COLOR),
  },
  link: { marginTop: 0, color: theme.PRIMARY_COLOR },
});

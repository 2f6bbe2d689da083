import { useEffect, useEffectEvent, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { passwordCheckType, type TextName } from '#/constants';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import {
  hasAtLeastOneLetter,
  lengthValidation,
  numberCharacterRegex,
  passwordMatchValidation,
  specialCharacterRegex,
  usernameContainsValidation,
} from '#/hooks/forms/validation';
import { useTranslate } from '#/i18n/use-translate';
import { centeredRow, widthPercent } from '#/utils/viewport';

export const PasswordTypes = { Password: 0, ConfirmPassword: 1 } as const;

export interface PasswordHelpProps {
  value?: string;
  type?: (typeof PasswordTypes)[keyof typeof PasswordTypes];
  /** The user's sign-in name, which the password must not contain. */
  username?: string;
  /** Text of the other password field. */
  password?: string;
  /** True if the form has found the user's name in the password. */
  isError?: boolean;
  requireSpecialCharacter?: boolean;
  /** Called when a rule fails or the two passwords differ. */
  setError?: () => void;
  /** Called when the two passwords are equal. */
  onClearError?: () => void;
  style?: StyleProp<ViewStyle>;
}

type Input = Pick<PasswordHelpProps, 'username' | 'password'> & { value: string };

interface Rule {
  id: number;
  type: (typeof passwordCheckType)[keyof typeof passwordCheckType];
  label: TextName;
  isMet: (input: Input) => boolean;
  /** Position in the classic and in the new design; equal ones keep the order of the list. */
  order: readonly [number, number];
}

const specialCharacterRule: Rule = {
  id: 5,
  type: passwordCheckType.SpecialCharacters,
  label: 'Authentication_password_special_character',
  isMet: ({ value }) => specialCharacterRegex.test(value),
  order: [3, 3],
};

const passwordRules: Rule[] = [
  {
    id: 1,
    type: passwordCheckType.Length,
    label: 'Authentication_password_validate_character_length',
    isMet: ({ value }) => lengthValidation(value, 8),
    order: [1, 4],
  },
  {
    id: 2,
    type: passwordCheckType.LowerCase,
    label: 'Authentication_password_at_least_one_letter',
    isMet: ({ value }) => hasAtLeastOneLetter.test(value),
    order: [2, 2],
  },
  {
    id: 3,
    type: passwordCheckType.Number,
    label: 'Authentication_password_at_least_one_number',
    isMet: ({ value }) => numberCharacterRegex.test(value),
    order: [3, 3],
  },
  specialCharacterRule,
  {
    id: 4,
    type: passwordCheckType.Username,
    label: 'Authentication_password_validate_username_new',
    isMet: ({ value, username }) => usernameContainsValidation(value, username) === true,
    order: [4, 1],
  },
];

const confirmationRules: Rule[] = [
  {
    id: 1,
    type: passwordCheckType.Password,
    label: 'Authentication_both_password_match_label',
    isMet: ({ value, password }) => passwordMatchValidation(value, password ?? ''),
    order: [1, 1],
  },
];

/**
 * The password rules, each marked as met or not while the user types. The form decides whether it
 * can be submitted.
 */
export function PasswordHelp({
  value = '',
  type = PasswordTypes.Password,
  username,
  password,
  isError,
  requireSpecialCharacter,
  setError,
  onClearError,
  style,
}: PasswordHelpProps) {
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const { Translate } = useTranslate();
  const isConfirmation = type === PasswordTypes.ConfirmPassword;
  const design = isNewDesignEnabled ? 1 : 0;
  // Another user name alone doesn't check the password again: the form does that.
  const [checked, setChecked] = useState({ value, username, password });
  if (checked.value !== value || checked.password !== password) {
    setChecked({ value, username, password });
  }
  // Not kept in the state, since texts can arrive or change their language later.
  const rules = (isConfirmation ? confirmationRules : passwordRules)
    .filter((rule) => rule !== specialCharacterRule || requireSpecialCharacter)
    .map((rule) => ({
      id: rule.id,
      label: Translate[rule.label],
      order: rule.order[design],
      isMet: rule.isMet(checked),
    }))
    .sort((a, b) => a.order - b.order);

  // The new design hides the rule about the confirmation until the passwords differ.
  const [isQuiet, setQuiet] = useState(true);
  const report = useEffectEvent(() => {
    if (!value || !password) return;
    const isFailing = rules.some((rule) => !rule.isMet);
    const isMatched = passwordMatchValidation(value, password);
    setQuiet(!isFailing);
    if (isMatched) onClearError?.();
    if (!isMatched || isFailing) setError?.();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: only reports changes of the two passwords
  useEffect(() => report(), [value, password]);

  const font = isNewDesignEnabled ? styles.newText : styles.text;
  const box = [styles.box, style];
  if (!isError && !value) {
    if (isNewDesignEnabled) {
      return (
        <View style={box}>
          {!isConfirmation &&
            rules.map(({ id, label }) => (
              <View key={id} style={styles.row}>
                <Icon type={Icon.Types.Feather} name="info" size={glyph} color={color._6C767F} />
                <Text style={font}>{label}</Text>
              </View>
            ))}
        </View>
      );
    }
    const labels = rules.map(({ label }) => (isConfirmation ? label : `  •  ${label}`));
    const title = isConfirmation ? [] : [Translate.Authentication_password_validate_popup_title];
    return (
      <View style={box}>
        <Text style={font}>{[...title, ...labels].join('\n')}</Text>
      </View>
    );
  }

  const isLongEnough = !isConfirmation && lengthValidation(value, 8);
  const isHidden = isConfirmation && isNewDesignEnabled && isQuiet;
  return (
    <View style={box} aria-live="polite">
      {!isNewDesignEnabled && !isConfirmation && (
        <Text style={[font, !isLongEnough && styles.failed]}>
          {Translate.Authentication_password_validate_error}
        </Text>
      )}
      {!isHidden &&
        rules.map(({ id, label, isMet }) => (
          <View key={id} testID={`vw_msg_inner_container_${id}`} style={styles.row}>
            <Icon
              type={Icon.Types.Ionicons}
              name={isMet ? 'checkmark-circle-outline' : 'close-circle-outline'}
              size={glyph}
              color={isMet ? color._009639 : color._DA291C}
              shouldReverse={false}
              testID={isMet ? 'checkmark-circle-outline' : 'close-circle-outline'}
            />
            <Text style={[font, isMet ? styles.met : styles.failed]}>{label}</Text>
          </View>
        ))}
    </View>
  );
}

PasswordHelp.Types = PasswordTypes;

const glyph = widthPercent(3.5);

const styles = StyleSheet.create({
  box: { marginTop: widthPercent(2), marginHorizontal: widthPercent(0.5), gap: widthPercent(1) },
  row: { ...centeredRow, gap: widthPercent(1) },
  text: { flexShrink: 1, ...typography('SourceSansProRegular', 4, color._6C767F) },
  newText: { flexShrink: 1, ...typography('NotoSansRegular', 3, color._6C767F) },
  // The green of the icons is too light for texts.
  met: { color: color._success },
  failed: { color: color._DA291C },
});

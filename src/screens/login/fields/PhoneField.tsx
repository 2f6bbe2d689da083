import { useState } from 'react';
import type { FieldValues } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { environment } from '#/api/environment';
import { Text } from '#/components/kit/Text';
import { theme } from '#/components/kit/theme/colors';
import { SourceSansProRegular } from '#/components/kit/theme/fonts';
import { phoneNumberRegex } from '#/hooks/forms/validation';
import { createPhoneFieldRules, getPhoneRules } from '#/hooks/login/phone-rules';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/frame';
import { type FormFieldProps, PhoneNumberInputField } from './sign-in-fields';

/** A phone number by the rules of the country, which it tells where they are special. */
export function PhoneField<Values extends FieldValues>({
  onChangeText,
  onFocus,
  ...rest
}: FormFieldProps<Values>) {
  const { Translate, ValidationTranslation: messages } = useTranslate();
  const [hasInstructions, setInstructions] = useState(false);
  const rules = getPhoneRules(environment.API_SITE_ID);
  const { isEndingWithOnePhonePattern, isPhoneNumberStartWith9AndLength10Digit } = rules;
  const instructions = isPhoneNumberStartWith9AndLength10Digit
    ? messages.phoneNumberNotStartWith9
    : `${Translate.Authentication_phone_number_instructions_title}\n  •  ${messages.phoneNumberInstructions}`;

  return (
    <View>
      <PhoneNumberInputField
        {...rest}
        rules={createPhoneFieldRules(rules, messages)}
        length={rules.phoneNumberMaxLength}
        highlightInputField={hasInstructions}
        onChangeText={(text) => {
          const isFine = isPhoneNumberStartWith9AndLength10Digit
            ? text !== ''
            : phoneNumberRegex.test(text);
          setInstructions(!isFine);
          onChangeText?.(text);
        }}
        onFocus={(event) => {
          setInstructions(true);
          onFocus?.(event);
        }}
      />
      {hasInstructions &&
        (isEndingWithOnePhonePattern || isPhoneNumberStartWith9AndLength10Digit) && (
          <Text style={styles.instructions} testID="LW_instructions_label">
            {instructions}
          </Text>
        )}
    </View>
  );
}

const styles = StyleSheet.create({
  instructions: {
    fontFamily: SourceSansProRegular,
    fontSize: widthPercent(3.7),
    lineHeight: widthPercent(5.4),
    color: theme.LABLE_COLOR,
  },
});

import type { ComponentProps } from 'react';
import type { FieldValues } from 'react-hook-form';
import { Platform, StyleSheet, View } from 'react-native';
import { ControlledInputField } from '#/components/inputs/ControlledInputField';
import { color } from '#/components/theme/colors';
import { widthPercent } from '#/utils/viewport';

export type FormFieldProps<Values extends FieldValues> = ComponentProps<
  typeof ControlledInputField<Values>
>;

// Fixed props come after the caller's, so that they win. The autofill types are those by which
// password managers recognise a sign-in form.

export function PasswordInputField<Values extends FieldValues>({
  isRight = true,
  ...rest
}: FormFieldProps<Values>) {
  return (
    <View style={styles.field} testID="vw_input_field_password">
      <ControlledInputField
        autoComplete="current-password"
        {...rest}
        {...fieldProps}
        isRight={isRight}
        secureTextEntry
        content="word"
        fsClass="fs-mask"
      />
    </View>
  );
}

export function PhoneNumberInputField<Values extends FieldValues>(props: FormFieldProps<Values>) {
  return (
    <View style={styles.field} testID="vw_input_field_phone">
      <ControlledInputField
        autoComplete="username"
        {...props}
        {...fieldProps}
        isRight
        keyboardType="numeric"
        content="phone"
        fsClass="fs-mask"
      />
    </View>
  );
}

type EmailFieldProps<Values extends FieldValues> = Pick<
  FormFieldProps<Values>,
  | 'content'
  | 'control'
  | 'name'
  | 'rules'
  | 'testID'
  | 'title'
  | 'placeholder'
  | 'onChangeText'
  | 'onFocus'
  | 'length'
  | 'autoFocus'
  | 'onSubmitEditing'
  | 'onErrorIconClick'
  | 'waitsForBlur'
  | 'containerTestID'
>;

export function EmailInputField<Values extends FieldValues>({
  containerTestID = 'vw_input_field_email',
  ...props
}: EmailFieldProps<Values>) {
  return (
    <View style={styles.field} testID={containerTestID}>
      <ControlledInputField
        {...props}
        {...fieldProps}
        isRight
        keyboardType="email-address"
        autoComplete="username"
        fsClass="fs-mask"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { marginBottom: widthPercent(2) },
  text: {
    ...(Platform.OS === 'android' && { lineHeight: widthPercent(6.5) }),
    // Browsers cut off what is below the line, as the dots of Arabic letters are.
    ...(Platform.OS === 'web' && { lineHeight: 32 }),
  },
});

// In the new design as well, whose lighter grey has a contrast of only 2.4 to 1.
const fieldProps = { placeholderTextColor: color._Disable_Text, textFieldStyle: styles.text };

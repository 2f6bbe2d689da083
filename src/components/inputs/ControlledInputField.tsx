import { useState } from 'react';
import { type Control, type FieldPath, type FieldValues, useController } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { theme } from '#/components/theme/colors';
import { NotoSansRegular } from '#/components/theme/fonts';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { type FieldContent, readTyped } from '#/hooks/forms/typed-text';
import { widthPercent } from '#/utils/viewport';
import { InputField, type InputFieldProps } from './InputField';

type FromForm =
  'value' | 'isError' | 'errorMessage' | 'titleStyle' | 'inputContainerStyle' | 'onRef';

type Rules<Values extends FieldValues> = NonNullable<
  Parameters<typeof useController<Values>>[0]
>['rules'];

interface Props<Values extends FieldValues> extends Omit<InputFieldProps, FromForm> {
  control: Control<Values>;
  name: FieldPath<Values>;
  rules?: Rules<Values>;
  /** What the form takes over of what people type and paste. Otherwise the keyboard tells. */
  content?: FieldContent;
}

const contents: Partial<Record<NonNullable<InputFieldProps['keyboardType']>, FieldContent>> = {
  'email-address': 'word',
  'number-pad': 'digits',
  numeric: 'digits',
  'phone-pad': 'phone',
};

/** Lets blanks count as nothing in a stored text, too. */
function refuseBlanks<Values extends FieldValues>(rules: Rules<Values>): Rules<Values> {
  if (!rules?.required) return rules;
  const { required, validate } = rules;
  const message = typeof required === 'object' ? required.message : required;
  return {
    ...rules,
    validate: {
      filled: (value: unknown) =>
        typeof value !== 'string' || value.trim() !== '' || (message !== true && message),
      ...(typeof validate === 'function' ? { validate } : validate),
    },
  };
}

/** A text field of a form, which gives it its text, its rules and what is wrong. */
export function ControlledInputField<Values extends FieldValues>({
  control,
  name,
  rules,
  keyboardType = 'default',
  content: givenContent,
  length,
  testID,
  onChangeText,
  onBlur,
  ...rest
}: Props<Values>) {
  const { isNewDesignEnabledMexico } = useGBFeatureFlagHook();
  const { field, fieldState } = useController({ control, name, rules: refuseBlanks(rules) });
  const { invalid, error } = fieldState;
  const [typed, setTyped] = useState('');
  const content = givenContent ?? contents[keyboardType] ?? 'text';
  const isAnyText = content === 'text' || content === 'exact';
  return (
    <InputField
      onErrorIconClick={() => field.onChange('')}
      {...rest}
      keyboardType={keyboardType}
      testID={`${testID}-input-field`}
      // The form has no blanks at the end, but another word may follow them.
      value={content === 'text' && typed.trim() === field.value ? typed : field.value}
      // What is left of a pasted number may be short enough.
      length={isAnyText ? length : undefined}
      onChangeText={(changed) => {
        const text = readTyped(changed, { content, held: field.value, length });
        setTyped(changed);
        field.onChange(text);
        onChangeText?.(text);
        // The field counts as touched from the first character on, so that its rules speak at once.
        field.onBlur();
      }}
      onBlur={() => {
        setTyped('');
        onBlur?.();
        field.onBlur();
      }}
      onRef={field.ref}
      isError={invalid}
      errorMessage={error?.message}
      titleStyle={invalid ? styles.invalidTitle : isNewDesignEnabledMexico && styles.newTitle}
      inputContainerStyle={invalid && styles.invalidRow}
    />
  );
}

const styles = StyleSheet.create({
  invalidTitle: { color: theme.INPUT_ERROR },
  newTitle: { fontFamily: NotoSansRegular, color: '#161819' },
  invalidRow: { borderWidth: widthPercent(0.5), borderColor: theme.INPUT_ERROR },
});
